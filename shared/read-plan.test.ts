/*
 * Checks how a printed plan is read. Counts win over the words "already up to date", so a text
 * with both and 1 to destroy reads as "removes"; without either it is "unreadable".
 */
import { expect, test } from "vitest";
import { readPlan } from "./read-plan";

test.each([
  { plan: "+ web\n\nPlan: 2 to add, 0 to change, 0 to destroy.", reading: "adds" },
  { plan: "Plan:  0 to add,\n 1 to change,  0 to destroy", reading: "adds" },
  { plan: "Plan: 0 to add, 0 to change, 0 to destroy.", reading: "nothing" },
  { plan: "production is Already up to date.", reading: "nothing" },
  { plan: "Already up to date. Plan: 9 to add, 0 to change, 1 to destroy.", reading: "removes" },
  { plan: "Plan: some to add", reading: "unreadable" },
  { plan: "", reading: "unreadable" },
])('"$plan": $reading', ({ plan, reading }) => {
  expect(readPlan(plan)).toBe(reading);
});
