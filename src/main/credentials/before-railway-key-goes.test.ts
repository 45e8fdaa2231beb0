/*
 * Opens Live for one project and lets its Railway key go under four conditions in turn: Railway in
 * trouble, the key refused, the key accepted, and no key left. The steps share one project, so
 * each starts from what the one before left.
 */
import { afterAll, expect, test } from "vitest";
import { MOODS } from "../../../test/json-service";
import { startPostgres } from "../../../test/postgres-cluster";
import { startPlaces } from "../../../test/railway/places";
import { createLiveAccess } from "../db/live-access";
import { createBeforeRailwayKeyGoes } from "./before-railway-key-goes";
import { createRailwayKeys } from "./railway-keys";

const postgres = await startPostgres();
afterAll(postgres.stop);

test("a key closes Live before it goes, unless Railway refuses it", async () => {
  const places = await startPlaces(postgres);
  const { railway, vault, projectStore, project } = places;
  const { open, closeIfOpen } = createLiveAccess(places);
  const beforeRailwayKeyGoes = createBeforeRailwayKeyGoes({ vault, closeLive: closeIfOpen });
  await open({ projectId: project.id });

  railway.mood = MOODS.trouble;
  await expect(beforeRailwayKeyGoes(project.id)).rejects.toThrow("Railway responded with 500");
  railway.mood = null;
  // Emptying Railway's list makes it refuse the key that the vault still holds. The call resolves
  // all the same, and the database stays public.
  const keys = railway.state.keys.splice(0);
  await beforeRailwayKeyGoes(project.id);
  expect(railway.state.publicDatabases).toHaveLength(1);

  railway.state.keys = keys;
  await createRailwayKeys({ vault, beforeRailwayKeyGoes }).forgetRailwayKeyFor(project.id);
  expect(railway.state.publicDatabases).toEqual([]);

  // Where the key is gone already, the owner has to be able to connect another.
  await projectStore.update(project.id, { liveOpen: { openedAt: 0, lastUsedAt: 0 } });
  // Returns before it tries to close Live, as the vault has no key any more.
  await beforeRailwayKeyGoes(project.id);
});
