import type { Spot, ViewMessage } from "../shell/web-views/view-messages";
import { modifiersOf } from "./modifiers";

const BUTTONS = ["left", "middle", "right", "back", "forward"] as const;
/** A wheel with notches turns by a multiple of this. A trackpad does not. */
const NOTCH = 120;
/** The part of a turn of the wheel that each drawn frame takes. */
const STEP = 0.3;

type Needs = {
  host: HTMLElement;
  placeOf: (event: MouseEvent) => Spot;
  /** Gives the page the keys. */
  focus: () => void;
  tell: (message: ViewMessage) => void;
};

/** Tells what the owner does with the mouse, a pen or a finger. */
export function followPointer({ host, placeOf, focus, tell }: Needs): void {
  const lessMotion = matchMedia("(prefers-reduced-motion: reduce)");
  let wheel: (ViewMessage & { kind: "wheel" }) | null = null;

  function hear(event: MouseEvent): void {
    const isMove = event.type === "mousemove";
    if (event.type === "mousedown") focus();
    // The browser would take the focus away again, and the fourth button leads through its history.
    event.preventDefault();
    tell({
      kind: "mouse",
      type: isMove ? "mouseMoved" : event.type === "mousedown" ? "mousePressed" : "mouseReleased",
      ...placeOf(event),
      modifiers: modifiersOf(event),
      button: isMove ? heldButton(event.buttons) : (BUTTONS[event.button] ?? "none"),
      buttons: event.buttons,
      clickCount: isMove ? 0 : event.detail,
    });
  }
  for (const name of ["mousedown", "mouseup", "mousemove"] as const) {
    host.addEventListener(name, hear);
  }
  // A drag goes on outside the box.
  host.addEventListener("pointerdown", ({ pointerId }) => host.setPointerCapture(pointerId));
  host.addEventListener("mouseleave", () => {
    const outside = { x: -1, y: -1, modifiers: 0 };
    tell({
      kind: "mouse",
      type: "mouseMoved",
      ...outside,
      button: "none",
      buttons: 0,
      clickCount: 0,
    });
  });
  host.addEventListener("contextmenu", (event) => event.preventDefault());

  host.addEventListener("wheel", (event) => {
    // The window zooms, as everywhere else in it.
    if (event.ctrlKey) return;
    event.preventDefault();
    const turn = {
      kind: "wheel" as const,
      ...placeOf(event),
      modifiers: modifiersOf(event),
      deltaX: event.deltaX,
      deltaY: event.deltaY,
    };
    if (lessMotion.matches || !isNotched(event)) return tell(turn);
    if (!wheel) requestAnimationFrame(roll);
    turn.deltaX += wheel?.deltaX ?? 0;
    turn.deltaY += wheel?.deltaY ?? 0;
    wheel = turn;
  });

  /** Turns a notch into a smooth movement, as the browser does in its own pages. */
  function roll(): void {
    if (!wheel) return;
    const [deltaX, deltaY] = [stepOf(wheel.deltaX), stepOf(wheel.deltaY)];
    tell({ ...wheel, deltaX, deltaY });
    wheel.deltaX -= deltaX;
    wheel.deltaY -= deltaY;
    if (wheel.deltaX === 0 && wheel.deltaY === 0) wheel = null;
    else requestAnimationFrame(roll);
  }
}

function stepOf(rest: number): number {
  return Math.abs(rest) < 2 ? rest : Math.sign(rest) * Math.ceil(Math.abs(rest) * STEP);
}

function heldButton(buttons: number) {
  if (buttons & 1) return "left";
  if (buttons & 2) return "right";
  return buttons & 4 ? "middle" : "none";
}

function isNotched(event: WheelEvent): boolean {
  const { wheelDeltaX, wheelDeltaY } = event as WheelEvent &
    Record<"wheelDeltaX" | "wheelDeltaY", number>;
  return wheelDeltaX % NOTCH === 0 && wheelDeltaY % NOTCH === 0;
}
