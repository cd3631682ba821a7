import { observer } from 'mobx-react';
import { type ComponentType, useEffect, useRef } from 'react';
import { WaitingScene } from '../components/frame/WaitingScene';
import { Setting } from '../model/settings/Setting';
import { Events } from '../platform/Events';
import { LoginStore } from '../store/account/LoginStore';

const askForSettings = () => Events.emit('settingsMissing');

/** Milliseconds after which a form that waits asks for what was lost. */
const PAUSE = 2000;

function WaitingForSettings() {
  useEffect(() => {
    askForSettings();
    const timer = setInterval(askForSettings, PAUSE);
    return () => clearInterval(timer);
  }, []);
  return <WaitingScene load={askForSettings} />;
}

/** For a form that decides by its user and the platform's settings: each time that it is opened, it waits for them. */
export const settledForm = <Props extends object>(Scene: ComponentType<Props>) =>
  observer((props: Props) => {
    const isOpen = useRef(false);
    isOpen.current ||= Setting.areAllKnown && LoginStore.isUserKnown;
    return isOpen.current ? <Scene {...props} /> : <WaitingForSettings />;
  });
