import type { Area } from "../area";
import type { KnownProjects } from "../projects/known-projects";
import type { LocalApps } from "../run/local-apps";
import { registerDocs } from "./channels";
import { createDocs } from "./docs";

type Needs = { knownProjects: KnownProjects; localApps: LocalApps };

/** The notes that the assistant keeps in a project: those for the owner, and those about the app. */
export function createDocsArea(needs: Needs): Area {
  const docs = createDocs();
  return { channels: (registry) => registerDocs(registry, { ...needs, docs }) };
}
