import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { UpdateApi } from '../../api/UpdateApi';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { BuildConfig } from '../../platform/BuildConfig';
import { percentOf } from '../../platform/Progress';
import { Screen } from '../../platform/Screen';
import { ScriptUpdate } from '../../platform/ScriptUpdate';
import { Toast } from '../../platform/Toast';
import { PackageUpdateStore } from './PackageUpdateStore';

/** What the description of a script package says. */
interface ScriptPackageData {
  /** The kind of app that it is for. */
  role: string;
  /** For every app of that kind; otherwise for those that `targetClients` names. */
  isAllUpdate: boolean;
  targetClients: string[];
  des?: string;
}

/** Finds out whether there is a newer version of the app, as a package or over the air. */
class Update {
  /** A script package for this build is on offer. */
  isUpdate = false;
  isUpdating = false;
  /** The script package must be installed. */
  force = false;
  updateData: Partial<ScriptPackageData> = {};
  /** Percent, with fractions. */
  downProgress = 0;
  /** The update server offers a newer app package. */
  isAppUpdate = false;

  constructor() {
    makeAutoObservable(this, { updateData: observableRef }, { autoBind: true });
  }

  /** Only a check that the user has asked for says that there is nothing new. */
  checkUpdate(manual = false, allowStoreLookup = false) {
    GlobalDataUtils.setVersionCode(BuildConfig.currentVersion);
    if (!Screen.isIOS) {
      this.checkPackage(manual);
      this.codePush();
    } else if (allowStoreLookup && BuildConfig.is_update) {
      import('../../platform/AppStore').then(store => store.openNewerStoreVersion()).catch(() => {});
    }
  }

  closeUpdate() {
    this.isUpdate = false;
  }

  /** Downloads the offered script package and starts the app again with it. */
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

  private async checkPackage(manual: boolean) {
    const { currentVersion, role, product, clientKey } = BuildConfig;
    try {
      const answer = await UpdateApi.autoUpdate({ currentVersion, role, product, clientKey });
      if (answer?.code !== 1) return;
      const { forceUpdate, isCanUpdate, downloadUrl, updateInfo, md5Sum, appVersion } = answer;
      runInAction(() => {
        this.isAppUpdate = forceUpdate || isCanUpdate;
      });
      const offer = { downloadUrl, updateInfo, md5Sum, appVersion, isMandatory: forceUpdate };
      if (this.isAppUpdate) PackageUpdateStore.show(offer, manual);
      else if (manual) Toast.show('当前已是最新版本!');
    } catch {
      if (manual) Toast.show('暂未获取到版本信息!');
    }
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
