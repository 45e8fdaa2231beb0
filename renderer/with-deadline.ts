import { t } from "../shared/texts/lookup";

const REACHABILITY_DEADLINE_MS = 8000;

/** The answer, unless Railway takes too long for it. One that comes later is not heard any more. */
export async function withDeadline<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(
      () => reject(new Error(t("screens-main.oti.noAnswer"))),
      REACHABILITY_DEADLINE_MS,
    );
  });
  return Promise.race([answer, late]).finally(() => clearTimeout(timer));
}
