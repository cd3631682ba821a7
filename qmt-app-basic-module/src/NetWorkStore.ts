import { makeAutoObservable } from 'mobx';
import { DataChanges } from './DataChanges';

const TIP_INTERVAL = 5000;

/** Whether the phone is connected, and the two messages about it. Each is shown at most once in five seconds. */
class NetWork {
  isConnected = true;

  /** The app sets this to its toast. */
  showTip: (text: string) => void = () => {};

  private lastTip: Record<string, number> = {};

  constructor() {
    makeAutoObservable<this, 'lastTip'>(this, { lastTip: false, showTip: false }, { autoBind: true });
  }

  updateConnectStatus(isConnected: boolean) {
    if (!isConnected) this.tipsNoNetWork(true);
    else if (!this.isConnected) DataChanges.refreshSoon();
    this.isConnected = isConnected;
  }

  tipsNoNetWork(force = false) {
    if (force || !this.isConnected) this.tip('网络未连接');
  }

  /** Why a request got no answer. */
  get trouble() {
    return this.isConnected ? '网络不通畅' : '网络未连接';
  }

  tipsBadNetWork() {
    this.tip(this.trouble);
  }

  /** After a retry by the user, the messages may be shown again at once. */
  tellAnew() {
    this.lastTip = {};
  }

  private tip(text: string) {
    const now = performance.now();
    if (now - (this.lastTip[text] ?? -TIP_INTERVAL) < TIP_INTERVAL) return;
    this.lastTip[text] = now;
    this.showTip(text);
  }
}

export const NetWorkStore = new NetWork();
