/** A refusal that whoever asks has to reckon with. The log leaves it out: nothing is wrong with Korvel. */
export class ForeseenError extends Error {
  override name = "ForeseenError";
}
