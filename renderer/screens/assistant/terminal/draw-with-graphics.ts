import { WebglAddon } from "@xterm/addon-webgl";
import type { Terminal } from "@xterm/xterm";

/** Graphics that the processor has to work out itself are slower than drawing with the page. */
const SOFTWARE = /swiftshader|llvmpipe|softpipe|software|basic render/i;

/** Draws the terminal with the graphics card, where there is one. Gives back what ends that. */
export function drawWithGraphics(terminal: Terminal): () => void {
  if (!hasGraphicsCard()) return () => {};
  const graphics = new WebglAddon();
  // The page draws from then on.
  graphics.onContextLoss(() => graphics.dispose());
  try {
    terminal.loadAddon(graphics);
  } catch {
    // A browser no longer lends a card that has failed. The page draws then too.
  }
  return () => graphics.dispose();
}

let known: boolean | undefined;

export function hasGraphicsCard(): boolean {
  known ??= !SOFTWARE.test(graphicsName());
  return known;
}

function graphicsName(): string {
  const context = document.createElement("canvas").getContext("webgl2");
  const names = context?.getExtension("WEBGL_debug_renderer_info");
  const name = names && context?.getParameter(names.UNMASKED_RENDERER_WEBGL);
  context?.getExtension("WEBGL_lose_context")?.loseContext();
  return name ? String(name) : "software";
}
