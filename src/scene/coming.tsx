import type { ComponentType } from 'react';

/** A scene that is not built yet; nobody knows its parameters. */
// biome-ignore lint/suspicious/noExplicitAny: see above
export const coming = (title: string) => async (): Promise<ComponentType<any>> => {
  const { ComingScene } = await import('./ComingScene');
  return ({ isTab }) => <ComingScene title={title} isTab={isTab} />;
};
