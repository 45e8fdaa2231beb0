export const hasDisplay: boolean;
export function startVirtualDisplay(): Promise<() => void>;
