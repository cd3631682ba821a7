declare global {
  /** The time of a frame in which the browser alone draws a plain screen: how fast the machine is just now. */
  function drawPlainScreen(): Promise<number>;
}

/** Runs in the page. */
export function definePlainScreen() {
  const row = '<div style="display: flex; padding: 8px"><span style="flex: 1">货源</span><b>12吨</b></div>';
  globalThis.drawPlainScreen = async () => {
    const screen = document.createElement('div');
    screen.style.cssText = 'position: fixed; inset: 0; overflow: hidden';
    // After a scroll, the app still draws cards for a while. That must not count for the plain screen.
    await new Promise(resolve => setTimeout(resolve, 200));
    const start = await new Promise(requestAnimationFrame);
    // With 200 rows, a fast machine that is slowed four times still needs only one frame of 17 ms.
    screen.innerHTML = row.repeat(200);
    document.body.append(screen);
    const end = await new Promise(requestAnimationFrame);
    screen.remove();
    await new Promise(requestAnimationFrame);
    return end - start;
  };
}
