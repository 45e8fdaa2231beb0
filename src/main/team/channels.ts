import { teamOpenFromGitHubChannel } from "../../../shared/contract/team";
import type { Registry } from "../ipc/registry";
import type { OpenFromGithub } from "./open-from-github";

export function registerTeam(registry: Registry, openFromGithub: OpenFromGithub): void {
  registry.register(teamOpenFromGitHubChannel, openFromGithub.open);
}
