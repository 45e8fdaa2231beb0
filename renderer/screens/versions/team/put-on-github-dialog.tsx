import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import type { KorvelProject } from "../../../../shared/contract/projects";
import { teamPutOnGitHubChannel } from "../../../../shared/contract/team";
import { t } from "../../../../shared/texts/lookup";
import { call } from "../../../core";
import { teamOrgsQuery, teamStateQuery } from "../../../queries";
import { useOneAtATime } from "../../../use-one-at-a-time";
import { Button } from "../../../widgets/button";
import { Dialog } from "../../../widgets/dialog";
import { Failure } from "../../../widgets/failure";
import { Select } from "../../../widgets/select";
import { TextField } from "../../../widgets/text-field";
import { failureToFix } from "./failure-to-fix";
import { FixWithAssistant } from "./fix-with-assistant";
import { isGitHubName, suggestedGitHubName } from "./github-name";
import styles from "./team-dialogs.module.css";

/** The choice of the owner's own account, which no organisation is called. */
const OWN = "";

type Props = { project: KorvelProject; onClose: () => void; onDone: () => Promise<void> };

export function PutOnGitHubDialog({ project, onClose, onDone }: Props) {
  const { id: projectId, localPath } = project;
  const [name, setName] = useState(() => suggestedGitHubName(localPath));
  const [org, setOrg] = useState(OWN);
  const accounts = useQuery(teamOrgsQuery);
  const { data: state } = useQuery(teamStateQuery(projectId));
  const put = useOneAtATime(
    ["put-on-github", projectId],
    async () => {
      await call(teamPutOnGitHubChannel, { projectId, name, org: org === OWN ? null : org });
      await onDone();
    },
    onClose,
  );

  const isWrong = name !== "" && !isGitHubName(name);
  const login = accounts.data?.login ?? t("screens-more.line.you");
  const orgs = accounts.data?.orgs ?? [];
  const shown = put.failure ?? null;
  const toFix = shown && failureToFix({ shown, failure: state?.failure ?? null });
  return (
    <Dialog
      title={t("screens-more.team.putOnGitHub")}
      onEscape={onClose}
      failure={shown}
      foot={
        <>
          {toFix && (
            <div className={styles.fix}>
              <FixWithAssistant
                project={project}
                failure={toFix}
                branch={state?.branch ?? ""}
                waiting={put.isPending}
              />
            </div>
          )}
          <Button onClick={onClose}>{t("screens-more.common.cancel")}</Button>
          <Button
            variant="primary"
            disabled={!isGitHubName(name) || put.isPending}
            onClick={() => put.start()}
          >
            {put.isPending ? t("screens-more.put.putting") : t("screens-more.team.putOnGitHub")}
          </Button>
        </>
      }
    >
      <p className={styles.aside}>{t("screens-more.put.private")}</p>
      <div className={styles.code}>
        <TextField
          label={t("screens-more.put.name")}
          note={isWrong ? t("screens-more.put.rule") : undefined}
          isWrong={isWrong}
          readOnly={put.isPending}
          value={name}
          onChange={setName}
        />
      </div>
      <div className={styles.field}>
        <span aria-hidden="true">{t("screens-more.put.owner")}</span>
        <Select
          ariaLabel={t("screens-more.put.owner")}
          choices={[
            { value: OWN, label: login },
            ...orgs.map((one) => ({ value: one, label: one })),
          ]}
          value={org}
          onChange={setOrg}
          disabled={!accounts.data}
        />
      </div>
      {accounts.error && <Failure>{accounts.error.message}</Failure>}
    </Dialog>
  );
}
