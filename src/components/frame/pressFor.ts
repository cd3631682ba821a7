import { Router } from '../../platform/Router';
import { DialogLayers } from './DialogLayers';

/** The subject of the last press, until its form opens. */
let newest: string | undefined;

/**
 * For a press that must ask the server before a form, a dialog or a wheel can open. `subject` identifies the record or
 * the field. Answers a function that tells whether to open it, and answers true only once. It must not open if the user
 * has looked at another page, opened a dialog or pressed something else meanwhile: he would take it for the form of that.
 */
export function pressFor(subject: string) {
  const here = Router.here();
  const dialogs = DialogLayers.open.size;
  newest = subject;
  return () => {
    if (newest !== subject || !here.hasStayed() || DialogLayers.open.size > dialogs) return false;
    newest = undefined;
    return true;
  };
}
