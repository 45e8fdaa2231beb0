/** Git and databases tell it only in words, and its code also stands for too many watched folders. */
const FULL = /no space left on device|disk quota exceeded|out of diskspace|disk is full/i;

/** Whether something failed for want of room, whoever has passed the failure on. */
export function isFullDisk(failure: unknown): boolean {
  return failure instanceof Error && (FULL.test(failure.message) || isFullDisk(failure.cause));
}
