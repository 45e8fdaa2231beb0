import type { Session } from "../pipe-client";
import type { Bounds, ShellWindow } from "../shell";

/** Where a view is seen and pressed: a canvas over the window's page. */
export type ViewSurface = ReturnType<typeof createViewSurface>;

export function createViewSurface(_window: ShellWindow) {
  let session: Session | null = null;
  let size = { width: 0, height: 0 };

  function resize(): void {
    if (size.width === 0 || size.height === 0) return;
    const metrics = { ...size, deviceScaleFactor: 1, mobile: false };
    session?.tell("Emulation.setDeviceMetricsOverride", metrics);
  }

  return {
    setBounds({ width, height }: Bounds): void {
      size = { width, height };
      resize();
    },
    setVisible(_isVisible: boolean): void {},
    setBackground(_color: string): void {},
    /** Takes the page while it still waits to run its first script. */
    attach(page: { session: Session; targetId: string }): void {
      session = page.session;
      resize();
    },
    close(): void {
      session = null;
    },
  };
}
