import { makeAutoObservable } from 'mobx';
import { DataChanges } from './DataChanges';

const TIP_INTERVAL = 5000;

/** Whether the phone has a connection, and the two notices about it, each at most once per five seconds. */
class NetWork {
  isConnected = true;

  /** Shows a text to the user; the app plugs its toast in here. */
  showTip: (text: string) => void = () => {};

  private lastTip: Record<string, number> = {};

  constructor() {
    makeAutoObservable<this, 'lastTip'>(this, { lastTip: false, showTip: false }, { autoBind: true });
  }

  updateConnectStatus(isConnected: boolean) {
    if (!isConnected) this.tipsNoNetWork(true);
    else if (!this.isConnected) DataChanges.announce();
    this.isConnected = isConnected;
  }

  tipsNoNetWork(force = false) {
    if (force || !this.isConnected) this.tip('网络未连接');
  }

  /** Why no answer came: the line may have gone while the request was on its way. */
  get trouble() {
    return this.isConnected ? '网络不通畅' : '网络未连接';
  }

  tipsBadNetWork() {
    this.tip(this.trouble);
  }

  /** A user who asks again is told again. */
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
