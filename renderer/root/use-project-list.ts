/*
 * Reads the projects from the core; callers share one cached answer under this key.
 */
import { useQuery } from "@tanstack/react-query";
import { projectsListChannel } from "../../shared/contract/projects";
import { call } from "../core";

export function useProjectList() {
  return useQuery({ queryKey: ["projects"], queryFn: () => call(projectsListChannel, {}) });
}
