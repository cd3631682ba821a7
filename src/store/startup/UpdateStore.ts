import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { UpdateApi } from '../../api/UpdateApi';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { BuildConfig } from '../../platform/BuildConfig';
import { percentOf } from '../../platform/Progress';
import { Screen } from '../../platform/Screen';
import { ScriptUpdate } from '../../platform/ScriptUpdate';
import { Toast } from '../../platform/Toast';
import { PackageUpdateStore } from './PackageUpdateStore';

/** The data in the description of a script update. */
interface ScriptPackageData {
  /** The kind of app, such as the app for shippers. */
  role: string;
  /** True: for all apps of this kind. False: only for those in `targetClients`. */
  isAllUpdate: boolean;
  targetClients: string[];
  des?: string;
}

/** Checks for new versions: a new app package, or a script update. */
class Update {
  /** A script update for this build is available. */
  isUpdate = false;
  isUpdating = false;
  force = false;
  updateData: Partial<ScriptPackageData> = {};
  /** In percent, with decimals. */
  downProgress = 0;
  /** A new app package is available. */
  isAppUpdate = false;

  constructor() {
    makeAutoObservable(this, { updateData: observableRef }, { autoBind: true });
  }

  checkUpdate(manual = false, allowStoreLookup = false) {
    GlobalDataUtils.setVersionCode(BuildConfig.currentVersion);
    if (!Screen.isIOS) {
      this.tellResult(this.checkPackage(manual), manual);
      this.codePush();
    } else if (allowStoreLookup && BuildConfig.is_update) {
      const isNewer = import('../../platform/AppStore').then(store => store.openNewerStoreVersion());
      this.tellResult(isNewer, manual);
    }
  }

  closeUpdate() {
    this.isUpdate = false;
  }

  /** Downloads the script update and restarts the app. */
  async update() {
    if (this.isUpdating) return;
    this.isUpdating = true;
    try {
      const isNew = await ScriptUpdate.download(this.codePushDownloadDidProgress);
      this.closeUpdate();
      if (isNew) await ScriptUpdate.restart();
    } catch {
      Toast.fail('更新失败，请稍后重试');
    }
    runInAction(() => {
      this.isUpdating = false;
      this.downProgress = 0;
    });
  }

  private codePushDownloadDidProgress(received: number, total: number) {
    this.downProgress = percentOf(received, total);
  }

  /** Without a newer version, only a user who has asked gets a message. */
  private async tellResult(isNewer: Promise<boolean>, manual: boolean) {
    if (!manual) return isNewer.catch(() => {});
    const endLoading = Toast.loading('加载中...', 60);
    try {
      if (await isNewer) endLoading();
      else Toast.show('当前已是最新版本!');
    } catch {
      Toast.show('暂未获取到版本信息!');
    }
  }

  /** Answers true if there is a newer app package. */
  private async checkPackage(manual: boolean) {
    const { currentVersion, role, product, clientKey } = BuildConfig;
    const answer = await UpdateApi.autoUpdate({ currentVersion, role, product, clientKey });
    if (answer?.code !== 1) throw new Error('The update server named no version');
    const { forceUpdate, isCanUpdate, downloadUrl, updateInfo, md5Sum, appVersion } = answer;
    runInAction(() => {
      this.isAppUpdate = forceUpdate || isCanUpdate;
    });
    const offer = { downloadUrl, updateInfo, md5Sum, appVersion, isMandatory: forceUpdate };
    if (this.isAppUpdate) PackageUpdateStore.show(offer, manual);
    return this.isAppUpdate;
  }

  private async codePush() {
    if (!ScriptUpdate.isOn) return;
    this.checkReactUpdate().catch(() => {});
    const label = await ScriptUpdate.runningLabel();
    if (label) GlobalDataUtils.setJsVersionCode(label);
  }

  private async checkReactUpdate() {
    const found = await ScriptUpdate.check();
    if (!found) return;
    const data: ScriptPackageData | undefined = JSON.parse(found.description ?? '{}').data;
    runInAction(() => {
      this.force = found.isMandatory;
      if (!data || data.role !== BuildConfig.role) return;
      this.updateData = data;
      if (data.isAllUpdate || data.targetClients.includes(BuildConfig.appName)) this.isUpdate = true;
    });
  }
}

export const UpdateStore = new Update();
