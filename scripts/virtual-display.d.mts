/**
 * Types `virtual-display.mjs`, whose promise resolves to the function that ends the display.
 */
export const hasDisplay: boolean;
export function startVirtualDisplay(options?: { detached: boolean }): Promise<() => void>;
