/**
 * The build puts what several scenes share into one script. The page names it without running it, so that the login
 * screen does not wait for it; it runs before the first scene's own script.
 */
const link = document.querySelector<HTMLLinkElement>('#shared-scripts');

let running: Promise<unknown> | undefined;

function runShared(href: string) {
  running ??= new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.src = href;
    script.onload = resolve;
    script.onerror = reject;
    document.head.append(script);
  }).catch(error => {
    running = undefined;
    throw error;
  });
  return running;
}

const loader = globalThis as unknown as { __loadBundleAsync?: (path: string) => Promise<void> };
const load = loader.__loadBundleAsync;

if (link && load) {
  loader.__loadBundleAsync = async path => {
    await runShared(link.href);
    return load(path);
  };
}
