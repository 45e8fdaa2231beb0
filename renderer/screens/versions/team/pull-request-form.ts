import { t } from "../../../../shared/texts/lookup";

type PullRequestWords = { title: string; body: string };
export type PullRequestForm = PullRequestWords & {
  /** What the assistant wrote while the owner already had words of their own. */
  offered: PullRequestWords | null;
  note: string;
};

const TITLE_MOST = 256;

export const EMPTY_FORM: PullRequestForm = { title: "", body: "", offered: null, note: "" };

/** Never writes over what the owner has typed. */
export function withDraft(form: PullRequestForm, draft: PullRequestWords): PullRequestForm {
  if (`${form.title}${form.body}`.trim() !== "") return { ...form, offered: draft, note: "" };
  return { ...draft, offered: null, note: t("screens-more.pr.wrote") };
}

export function hasTitle({ title }: PullRequestWords): boolean {
  const { length } = title.trim();
  return length >= 1 && length <= TITLE_MOST;
}
