import { expect, test } from "vitest";
import { leftRoomFor } from "./left-room";

test.each([
  { platform: "darwin", haveButtonsOverPage: true, room: 88 },
  { platform: "darwin", haveButtonsOverPage: false, room: 24 },
  { platform: "win32", haveButtonsOverPage: true, room: 24 },
  { platform: "linux", haveButtonsOverPage: false, room: 24 },
])("the top row begins after $room pixels: $platform, $haveButtonsOverPage", (given) => {
  const { platform, haveButtonsOverPage, room } = given;
  expect(leftRoomFor(null, { windows: { haveButtonsOverPage }, platform })).toBe(room);
});
