/** Against double presses: the answered function runs at most one handler per interval. Each component has its own. */
export function createOnceGuard(interval = 1500) {
  let last = -interval;
  return (handler: () => void) => {
    const now = performance.now();
    if (now - last < interval) return;
    last = now;
    handler();
  };
}
