const handlers: (() => boolean)[] = [];

const press = () => handlers[handlers.length - 1]?.() ?? false;

/** One history entry stands above the page's own, so that the browser's back button arrives here first. */
const holdPage = () => history.pushState({ app: true }, '');

holdPage();
window.addEventListener('popstate', () => {
  if (press()) holdPage();
  else history.back();
});
window.addEventListener('keydown', event => {
  if (event.key === 'Escape' && !event.isComposing) press();
});

/** The browser's back button and the Escape key are the phone's back key. The last handler takes the press. */
export function onBackKey(handler: () => boolean) {
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
  };
}
