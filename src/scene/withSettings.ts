import type { ComponentType } from 'react';

/** For a form that waits for the platform's settings. What it needs for that comes with it, not with the login screen. */
export const withSettings = async <Props extends object>(Scene: ComponentType<Props>) =>
  (await import('./settledForm')).settledForm(Scene);
