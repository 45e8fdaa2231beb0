import type { KeyboardEvent } from "react";

/** The arrow keys lead through the tabs of a list, and open each that they come to. */
export function moveInTabs(event: KeyboardEvent<HTMLElement>): void {
  const tabs = [...event.currentTarget.querySelectorAll<HTMLElement>("[role=tab]")];
  const from = tabs.findIndex((tab) => tab.matches(":focus"));
  const isVertical = event.currentTarget.ariaOrientation === "vertical";
  const places: { [key: string]: number } = {
    [isVertical ? "ArrowUp" : "ArrowLeft"]: from - 1,
    [isVertical ? "ArrowDown" : "ArrowRight"]: (from + 1) % tabs.length,
    Home: 0,
    End: -1,
  };
  const to = places[event.key];
  if (from < 0 || to === undefined) return;
  event.preventDefault();
  tabs.at(to)?.focus();
  tabs.at(to)?.click();
}
