/*
 * Checks how the layout store moves, adds and closes panes, each time on a store of its own, so
 * nothing leaks into the shared layoutStore.
 */
import { expect, test } from "vitest";
import { createLayoutStore } from "./layout-store";

function layoutOf(columns: string[][], focusedColumn: number) {
  const store = createLayoutStore();
  store.setState({ columns, focusedColumn });
  return store;
}

// The first two rows split a pane off into a new column right after its old one. The last two
// leave all as it was: a pane alone in its column has nothing to split from, and four columns are
// the most there can be.
test.each([
  {
    before: [["1", "2", "3"]],
    moved: "2",
    after: [["1", "3"], ["2"]],
    focused: 1,
  },
  { before: [["1", "2"], ["3"]], moved: "1", after: [["2"], ["1"], ["3"]], focused: 1 },
  { before: [["1"], ["2", "3"]], moved: "1", after: [["1"], ["2", "3"]], focused: 0 },
  {
    before: [["1", "2"], ["3"], ["4"], ["5"]],
    moved: "2",
    after: [["1", "2"], ["3"], ["4"], ["5"]],
    focused: 0,
  },
])("$moved of $before beside the others gives $after", ({ before, moved, after, focused }) => {
  const store = layoutOf(before, 0);
  store.getState().splitRight(moved);
  expect(store.getState()).toMatchObject({ columns: after, focusedColumn: focused });
});

// Closing "2" leaves "3" in column 1, so the focus stays there. Closing "3" removes that column,
// and the focus falls back from 1 to 0.
test("new sessions join the focused column, which stays within those that are left", () => {
  const store = layoutOf([["1"], ["2"]], 1);
  store.getState().addPane("3");
  expect(store.getState().columns).toEqual([["1"], ["2", "3"]]);
  store.getState().closePane("2");
  store.getState().closePane("3");
  expect(store.getState()).toMatchObject({ columns: [["1"]], focusedColumn: 0 });
});
