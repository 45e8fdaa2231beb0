export function applyCrashReports(_active: boolean): void {}
