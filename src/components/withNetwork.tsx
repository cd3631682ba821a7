import { observer } from 'mobx-react';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import type { ComponentType } from 'react';

/** Hands a component the property `isConnected`, which follows the connection of the phone. */
export function withNetwork<Props extends { isConnected: boolean }>(Component: ComponentType<Props>) {
  return observer((props: Omit<Props, 'isConnected'> & { isConnected?: boolean }) => {
    const all = { isConnected: NetWorkStore.isConnected, ...props } as unknown as Props;
    return <Component {...all} />;
  });
}
