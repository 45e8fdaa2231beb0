import type { KorvelProject } from "../shared/contract/projects";

/**
 * The first of the ports that Korvel gives out, each with a project on it. A test file that has apps
 * started passes over as many as no other does: they run beside each other.
 */
export function takenPorts(count: number): KorvelProject[] {
  return Array.from({ length: count }, (_, index) => {
    const port = 3100 + index;
    return { id: String(port), name: String(port), localPath: String(port), port };
  });
}
