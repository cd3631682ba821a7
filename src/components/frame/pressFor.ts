import { Router } from '../../platform/Router';
import { DialogLayers } from './DialogLayers';

/** The record that the user has pressed last, until its form opens. */
let pressed: string | undefined;

/**
 * For a press that must ask the server before a form can open. Answers a function that tells whether to open it, and
 * answers true only once. It must not open if the user has left the page, opened a dialog or pressed another record
 * meanwhile: he would take it for the form of that one.
 */
export function pressFor(record: string) {
  const here = Router.here();
  pressed = record;
  return () => {
    if (pressed !== record || !here.isOnTop() || DialogLayers.open.size) return false;
    pressed = undefined;
    return true;
  };
}
