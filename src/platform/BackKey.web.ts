const handlers: (() => boolean)[] = [];

/** The newest handler is asked first; one that answers false passes the press on, as on the phone. */
const press = () => handlers.findLast(handler => handler()) !== undefined;

/** One history entry stands above the page's own, so that the browser's back button arrives here first. */
const holdPage = () => history.pushState({ app: true }, '');

window.addEventListener('popstate', () => {
  if (press()) holdPage();
  else history.back();
});
window.addEventListener('keydown', event => {
  if (event.key === 'Escape' && !event.isComposing) press();
});

/** The browser's back button and the Escape key are the phone's back key. */
export function onBackKey(handler: () => boolean) {
  if (!history.state?.app) holdPage();
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
  };
}
