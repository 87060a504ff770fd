import { platform } from './platform';
import { runNote } from './runNote';

/** Times in milliseconds since 1970. */
export interface CrashReport {
  appStartTime: number;
  appErrorTime: number;
}

const appStartTime = Date.now();

/** Begins the record of this run. Tells how the last one crashed, or nothing when it didn't. Call it once. */
export function beginRun(): CrashReport | undefined {
  const last = runNote.read();
  runNote.write(JSON.stringify({ appStartTime }));
  watchUncaughtErrors();
  const report: Partial<CrashReport> = JSON.parse(last ?? '{}');
  return report.appErrorTime ? (report as CrashReport) : undefined;
}

/** An error took the app down. In a browser only one that reaches the error boundary at the root does that. */
export function recordCrash(): void {
  try {
    runNote.write(JSON.stringify({ appStartTime, appErrorTime: Date.now() } satisfies CrashReport));
  } catch (error) {
    // its callers still have to show or report the crash itself
    console.warn('The crash can not be recorded', error);
  }
}

/** A phone ends the app on an uncaught error; a browser logs it and goes on, and so does a phone in development. */
function watchUncaughtErrors(): void {
  if (platform === 'web' || __DEV__) return;
  const report = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    if (isFatal) recordCrash();
    report(error, isFatal);
  });
}
