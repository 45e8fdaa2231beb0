import type { Area } from "../area";
import type { KnownProjects } from "../projects/known-projects";
import { registerDocs } from "./channels";
import { createDocs } from "./docs";

/** The notes that the assistant keeps in a project: those for the owner, and those about the app. */
export function createDocsArea(knownProjects: KnownProjects): Area {
  const docs = createDocs();
  return { channels: (registry) => registerDocs(registry, { knownProjects, docs }) };
}
