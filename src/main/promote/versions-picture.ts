import type { PlaceVersion, Versions } from "../../../shared/contract/place-versions";
import { t } from "../../../shared/texts/lookup";
import { leadsToFolder } from "../fs/leads-to-folder";
import { hintError } from "../hint-error";
import type { Checkpoints } from "../history/checkpoints";
import type { ProjectStore } from "../projects/project-store";
import type { RailwayClient } from "../railway/railway-client";
import { readDeployments, type Send } from "./deployments-record";
import { liveSource } from "./live-source";
import { readStore } from "./read-store";
import { countUnsavedFiles, newestVersion, versionsBetween } from "./saved-versions";
import type { Sends } from "./sends";

type Needs = {
  projectStore: Pick<ProjectStore, "require">;
  checkpoints: Checkpoints;
  clientFor: (projectId: string) => RailwayClient;
  sends: Pick<Sends, "onItsWay">;
};
export type VersionsFor = ReturnType<typeof createVersionsPicture>;

/** Tells which version this computer, Dev and Live have, and what went where. */
export function createVersionsPicture({ projectStore, checkpoints, clientFor, sends }: Needs) {
  /** When Railway made each deployment, which never changes. */
  const railwayTimes = new Map<string, string | null>();

  return async function versionsFor(projectId: string): Promise<Versions> {
    const project = await projectStore.require(projectId);
    const folder = project.localPath;
    const repo = await checkpoints.repository(folder).catch(() => null);
    const [record, local, unsavedFiles] = await Promise.all([
      readDeployments(folder),
      repo && newestVersion(repo),
      countUnsavedFiles(checkpoints, folder),
    ]);
    // An absent record would say that nothing was ever sent. The folder may have gone only just now.
    if (!(await leadsToFolder(folder))) throw hintError(t("main.scaffold.folderGone", { folder }));

    async function placeVersion(sent: Send | null, source?: string): Promise<PlaceVersion | null> {
      if (!sent) return null;
      const { commit, subject, by } = sent;
      const [sentAt, behind] = await Promise.all([
        timeOf(projectId, sent),
        repo && source ? versionsBetween(repo, commit, source) : null,
      ]);
      return { commit, subject, sentAt, by, behind };
    }
    const [dev, live] = await Promise.all([
      placeVersion(record.dev, local?.commit),
      placeVersion(record.live, record.dev?.commit),
    ]);
    const source = await liveSource(record, () =>
      // As long as nobody can tell, Live has what it was sent.
      readStore(clientFor(projectId), project, "live").catch(() => ({ kind: "there" })),
    );
    return {
      local: { subject: local?.subject ?? null, unsavedFiles: unsavedFiles ?? 0 },
      dev,
      live,
      liveSend: source.ok ? { ok: true, subject: source.version.subject } : source,
      history: record.history.map(({ commit: _, deploymentId: __, ...shown }) => shown),
      sending: sends.onItsWay(projectId),
    };
  };

  async function timeOf(projectId: string, { deploymentId, at }: Send): Promise<string> {
    if (deploymentId === null) return at;
    if (!railwayTimes.has(deploymentId)) {
      const deployment = await clientFor(projectId)
        .deployment(deploymentId)
        .catch(() => null);
      if (deployment) railwayTimes.set(deploymentId, deployment.createdAt);
    }
    return railwayTimes.get(deploymentId) ?? at;
  }
}
