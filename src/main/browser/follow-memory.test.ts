/*
 * Runs rows of looks through the follow memory and compares which of them load the app. Each look
 * is judged by the memory that the looks before it left behind, so the order within a row is part
 * of the test.
 */
import { expect, test } from "vitest";
import {
  addressToLoad,
  afterFollowing,
  afterTheyDroveIt,
  type Look,
  NOT_FOLLOWING,
} from "./follow-memory";

const bakery = "http://localhost:3100/";
const empty = { projectId: "bakery", answersAt: bakery, hasPage: false, hasJustLoaded: false };
const full = { ...empty, hasPage: true };
const silent = { ...full, answersAt: null };
const moved = { ...full, answersAt: "http://localhost:3101/" };
const choir = { ...full, projectId: "choir", answersAt: "http://localhost:3200/" };

/** Whether each look loads the app, as one digit. */
function loads(looks: Look[], memory = NOT_FOLLOWING): string {
  return looks
    .map((look) => {
      // The question comes before the update: afterFollowing already counts this load, and asking
      // it afterwards would give the answer for the next look.
      const address = addressToLoad(memory, look);
      memory = afterFollowing(memory, look);
      return address === null ? 0 : 1;
    })
    .join("");
}

// Seven looks without a page give 1111100, as the fifth try is the last. A page at the third look
// sets the count back to 0, so five more tries follow it: 110111110.
test.each([
  ["that shows a page", [empty, full, full], "100"],
  ["that brings no page", Array<Look>(7).fill(empty), "1111100"],
  ["that brings a page late", [empty, empty, full, ...Array<Look>(6).fill(empty)], "110111110"],
  ["that has just been asked", [empty, { ...empty, hasJustLoaded: true }, empty], "101"],
  ["that was silent", [full, silent, full, full], "1010"],
  ["that moved", [full, moved, moved], "110"],
  ["of another project", [full, choir, choir, full], "1101"],
  ["that is back from a project without one", [full, { ...choir, answersAt: null }, full], "100"],
])("an app %s", (_, looks, expected) => {
  expect(loads(looks)).toBe(expected);
});

// Here the bakery's tab was driven by hand. Silence lifts that, hence 001, and so does another
// project's app, hence 11.
test.each([
  ["stays where it was sent", [full, full], "00"],
  ["until the app was silent", [full, silent, full], "001"],
  ["but not for another project", [choir, full], "11"],
])("the pane %s", (_, looks, expected) => {
  const following = afterFollowing(NOT_FOLLOWING, choir);
  expect(loads(looks, afterTheyDroveIt(following, "bakery"))).toBe(expected);
});
