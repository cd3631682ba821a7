import { noteWayBack } from './TouchShield';

const handlers: (() => boolean)[] = [];

/** Calls the newest handler first. If it answers false, the next one is called, as on phones. */
const press = () => {
  noteWayBack();
  return handlers.findLast(handler => handler()) !== undefined;
};

/** Adds a history entry, so that the browser's back button fires "popstate" and does not leave the page. */
const holdPage = () => history.pushState({ app: true }, '');

window.addEventListener('popstate', () => {
  if (press()) holdPage();
  else history.back();
});
window.addEventListener('keydown', event => {
  if (event.key === 'Escape' && !event.isComposing) press();
});

/** In the browser, the back button and the Escape key replace the phone's back key. */
export function onBackKey(handler: () => boolean) {
  if (!history.state?.app) holdPage();
  handlers.push(handler);
  return () => {
    handlers.splice(handlers.lastIndexOf(handler), 1);
  };
}
