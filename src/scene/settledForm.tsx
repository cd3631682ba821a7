import { observer } from 'mobx-react';
import { type ComponentType, useEffect, useRef } from 'react';
import { WaitingScene } from '../components/frame/WaitingScene';
import { Setting } from '../model/settings/Setting';
import type { SettingName } from '../model/settings/SettingName';
import { Events } from '../platform/Events';
import { LoginStore } from '../store/account/LoginStore';

/** Milliseconds after which missing settings are requested again. */
const PAUSE = 2000;

function WaitingForSettings({ ask, trouble }: { ask: () => void; trouble?: string }) {
  useEffect(() => {
    const timer = setInterval(ask, PAUSE);
    return () => clearInterval(timer);
  }, [ask]);
  return <WaitingScene load={ask} trouble={trouble} />;
}

/** Wraps a form that needs the user's data and some of the platform's settings. It opens only when these are loaded. */
export function settledForm<Props extends object>(Scene: ComponentType<Props>, settings: SettingName[]) {
  const ask = () => Events.emit('settingsNeeded', settings);
  return observer((props: Props) => {
    const isOpen = useRef(false);
    isOpen.current ||= Setting.areKnown(settings) && LoginStore.isUserKnown;
    // The server may have refused some of them only for a moment.
    useEffect(ask, []);
    if (isOpen.current) return <Scene {...props} />;
    return <WaitingForSettings ask={ask} trouble={Setting.troubleWith(settings)} />;
  });
}
