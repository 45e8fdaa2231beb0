import { rmSync } from "node:fs";
import { expect, test } from "vitest";
import { t } from "../../../shared/texts/lookup";
import { createKeeper, projectWith } from "../../../test/versions";
import { createVersionsPicture } from "./versions-picture";

test("a folder that goes while its sends are read does not pass for one without any", async () => {
  const folder = projectWith({ "server.js": "bread" });
  const { checkpoints } = createKeeper();
  const versionsFor = createVersionsPicture({
    projectStore: { require: async () => ({ id: "1", name: "Bakery", localPath: folder }) },
    checkpoints: {
      ...checkpoints,
      async repository(place) {
        const repository = await checkpoints.repository(place);
        rmSync(folder, { recursive: true });
        return repository;
      },
    },
    clientFor() {
      throw new Error("Nothing is to be asked.");
    },
    sends: { onItsWay: () => [] },
  });
  await expect(versionsFor("1")).rejects.toThrow(t("main.scaffold.folderGone", { folder }));
});
