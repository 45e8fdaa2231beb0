/** Git and databases tell it only in words, and a full disk's code also stands for too many watched folders. */
const REASONS = [
  {
    words: /no space left on device|disk quota exceeded|out of diskspace|disk is full/i,
    sentence: "main.noRoom",
  },
  {
    words: /read-only file system|insufficient permission|unable to create .+: permission denied/i,
    sentence: "main.notWritable",
  },
] as const;

/** What keeps files from being written, where a failure or one that led to it tells of that. */
export function whyNotWritten(failure: unknown): (typeof REASONS)[number]["sentence"] | null {
  if (!(failure instanceof Error)) return null;
  const reason = REASONS.find(({ words }) => words.test(failure.message));
  return reason?.sentence ?? whyNotWritten(failure.cause);
}
