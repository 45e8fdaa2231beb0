import { useId } from "react";
import type { SendRecord } from "../../../shared/contract/place-versions";
import { DISPLAY_NAME } from "../../../shared/contract/places";
import type { KorvelProject } from "../../../shared/contract/projects";
import { t } from "../../../shared/texts/lookup";
import { useToday } from "../../use-today";
import { when } from "../../when";
import { FixButton } from "../assistant/fix-button";
import { plainRecordedFailure } from "./plain-recorded-failure";
import { sendFixRequest } from "./send-requests";
import styles from "./what-went-where.module.css";

type Props = { project: KorvelProject; history: SendRecord[] };

/** Every send, with a way to have the assistant mend what failed. */
export function WhatWentWhere({ project, history }: Props) {
  const headingId = useId();
  const now = useToday();

  return (
    <section className={styles.history}>
      <header>
        <h3 id={headingId}>{t("screens-main.oti.history.title")}</h3>
        <p>{t("screens-main.oti.history.about")}</p>
      </header>
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: by keyboard it scrolls only when focused. */}
      <section className={styles.rows} tabIndex={0} aria-labelledby={headingId}>
        <table>
          <thead>
            <tr>
              <th scope="col">{t("screens-main.oti.history.when")}</th>
              <th scope="col">{t("screens-main.oti.history.sent")}</th>
              <th scope="col">{t("screens-main.oti.history.version")}</th>
              <th scope="col">{t("screens-main.oti.history.by")}</th>
              <th scope="col">{t("screens-main.oti.history.result")}</th>
            </tr>
          </thead>
          <tbody>
            {history.map((send) => (
              <tr key={`${send.at} ${send.place}`}>
                <td>{when(send.at, now)}</td>
                <td>{roadOf(send)}</td>
                <td className={styles.subject}>{send.subject}</td>
                <td>
                  {send.by === "owner"
                    ? t("screens-main.versions.byYou")
                    : t("screens-main.versions.byAssistant")}
                </td>
                <td>
                  {send.result === "sent" ? (
                    <b>{t("screens-main.versions.result.sent")}</b>
                  ) : (
                    <>
                      <p className={styles.failed}>{whyFailed(send)}</p>
                      <FixButton project={project} request={requestToFix(send)} />
                    </>
                  )}
                </td>
              </tr>
            ))}
          </tbody>
        </table>
      </section>
    </section>
  );
}

function requestToFix({ place, subject, failureKind, failure }: SendRecord): string {
  const detail = failure ?? t("screens-main.versions.noWhy");
  return sendFixRequest({ place, version: subject, kind: failureKind, detail });
}

function roadOf({ from, place }: SendRecord): string {
  return t("screens-main.versions.road", {
    from: from === "local" ? t("screens-main.versions.thisComputer") : DISPLAY_NAME.dev,
    to: DISPLAY_NAME[place],
  });
}

function whyFailed({ failure, ...send }: SendRecord): string {
  if (failure === null) return t("screens-main.versions.result.didNotFinish");
  return t("screens-main.versions.result.didNotFinishBecause", {
    why: plainRecordedFailure({ ...send, failure }),
  });
}
