import { makeAutoObservable, runInAction } from 'mobx';
import { BuildConfig } from '../../platform/BuildConfig';
import { percentOf } from '../../platform/Progress';
import { Toast } from '../../platform/Toast';

interface PackageOffer {
  downloadUrl: string;
  updateInfo: string;
  md5Sum: string;
  appVersion: string;
  isMandatory: boolean;
}

/** Downloads a new app package, checks its digest and opens the phone's installer. */
class PackageUpdate {
  offer?: PackageOffer;
  downProgress = 0;
  private running?: AbortController;
  /** The version that the user has refused since the start. */
  private refused = '';

  constructor() {
    makeAutoObservable<this, 'refused'>(this, { refused: false }, { autoBind: true });
  }

  get isUpdating() {
    return !!this.running;
  }

  /** A refused package is offered again only if it is mandatory or the user asks for it. */
  show(offer: PackageOffer, manual: boolean) {
    const isRefused = !manual && !offer.isMandatory && offer.appVersion === this.refused;
    if (!isRefused && !this.running) this.offer = offer;
  }

  /** Also stops a running download. */
  refuse() {
    this.refused = this.offer?.appVersion ?? '';
    this.running?.abort();
    this.offer = undefined;
  }

  async install() {
    const { offer } = this;
    if (!offer || this.running) return;
    const running = new AbortController();
    this.running = running;
    const { downloadUrl, md5Sum } = offer;
    const url = /^https?:/.test(downloadUrl) ? downloadUrl : BuildConfig.auto_update_url + downloadUrl;
    try {
      const { downloadPackage } = await import('../../platform/PackageInstaller');
      const file = await downloadPackage(url, this.showProgress, running.signal);
      if (!md5Sum || file.md5 !== md5Sum.toLowerCase()) Toast.fail('安装包校验失败，请重新下载');
      else await file.install();
    } catch {
      if (!running.signal.aborted) Toast.fail('更新失败，请稍后重试');
    }
    runInAction(() => {
      this.running = undefined;
      this.downProgress = 0;
    });
  }

  private showProgress(received: number, total: number) {
    this.downProgress = percentOf(received, total);
  }
}

export const PackageUpdateStore = new PackageUpdate();
