import { observer } from 'mobx-react';
import { type ComponentType, useEffect, useRef } from 'react';
import { WaitingScene } from '../components/frame/WaitingScene';
import { Setting } from '../model/settings/Setting';
import { Events } from '../platform/Events';
import { LoginStore } from '../store/account/LoginStore';

const askForSettings = () => Events.emit('settingsNeeded');

/** Milliseconds after which missing settings are requested again. */
const PAUSE = 2000;

function WaitingForSettings() {
  useEffect(() => {
    const timer = setInterval(askForSettings, PAUSE);
    return () => clearInterval(timer);
  }, []);
  return <WaitingScene load={askForSettings} />;
}

/** Wraps a form that needs the user's data and the platform's settings. It opens only when these are loaded. */
export const settledForm = <Props extends object>(Scene: ComponentType<Props>) =>
  observer((props: Props) => {
    const isOpen = useRef(false);
    isOpen.current ||= Setting.areAllKnown && LoginStore.isUserKnown;
    // The server may have refused some of them only for a moment.
    useEffect(askForSettings, []);
    return isOpen.current ? <Scene {...props} /> : <WaitingForSettings />;
  });
