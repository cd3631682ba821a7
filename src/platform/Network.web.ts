/** Tells the listener whether the browser is connected, at once and after every change. */
export function onNetworkChange(listener: (isConnected: boolean) => void) {
  const report = () => listener(navigator.onLine);
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  report();
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
}
