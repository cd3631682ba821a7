/** Reports whether the browser has a connection, at once and at every change. */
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
