import { AsyncLocalStorage } from "node:async_hooks";

type Turn = { key: string; isOver: boolean; around: Turn | undefined };

export type Turns = ReturnType<typeof createTurns>;

/** Lets works with the same key run one after the other, in the order asked, however each ends. */
export function createTurns() {
  const lastOf = new Map<string, Promise<unknown>>();
  const current = new AsyncLocalStorage<Turn>();

  function inTurn<Result>(key: string, work: () => Promise<Result>): Promise<Result> {
    const around = current.getStore();
    for (let turn = around; turn; turn = turn.around) {
      // It would wait for itself for ever.
      if (turn.key === key && !turn.isOver) throw new Error(`A turn of ${key} asks for another`);
    }

    const result = (lastOf.get(key) ?? Promise.resolve()).then(() => {
      const turn = { key, isOver: false, around };
      return current.run(turn, work).finally(() => {
        turn.isOver = true;
      });
    });
    lastOf.set(
      key,
      result.catch(() => {}),
    );
    return result;
  }

  return inTurn;
}
