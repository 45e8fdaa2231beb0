import type { TeamState } from "../../shared/contract/team";

/** How an owner stands in their team with two versions that are not on GitHub yet. */
export const ON_BRANCH: TeamState = {
  connected: true,
  remote: "github",
  github: { owner: "ana", name: "bakery", url: "https://github.com/ana/bakery" },
  branch: "pickup-times",
  defaultBranch: "main",
  ahead: 2,
  behind: 0,
  mainAhead: 0,
  upstream: true,
  localOnly: [],
  conflict: null,
  pr: { kind: "none" },
  checkedAt: null,
  problem: null,
  failure: null,
};
