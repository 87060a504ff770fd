/** Keeps the display on until the returned function is called. Browsers without this ability let it go dark. */
export function keepAwake(): () => void {
  let lock: WakeLockSentinel | undefined;
  let ended = false;
  const hold = async () => {
    if (document.visibilityState !== 'visible') return;
    try {
      lock = await navigator.wakeLock?.request('screen');
      if (ended) await lock?.release();
    } catch {
      // refused, for instance while the battery is low
    }
  };
  // a page that was hidden has lost its hold
  document.addEventListener('visibilitychange', hold);
  void hold();
  return () => {
    ended = true;
    document.removeEventListener('visibilitychange', hold);
    void lock?.release();
  };
}
