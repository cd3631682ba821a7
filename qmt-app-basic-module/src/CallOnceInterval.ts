/** Makes a runner that lets one handler through per interval; each component that guards a press holds its own. */
export function createOnceGuard(interval = 1500) {
  let last = -interval;
  return (handler: () => void) => {
    const now = performance.now();
    if (now - last < interval) return;
    last = now;
    handler();
  };
}
