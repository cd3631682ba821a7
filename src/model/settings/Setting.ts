import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { Refusal } from '../../api/Refusal';
import { silently } from '../../api/silently';
import { AccountSession } from '../AccountSession';
import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';
import type { SettingName } from './SettingName';

/** The newest answers, by name. Until a setting is answered, the answer of the last start is kept. */
let kept: Record<string, unknown> = {};

/**
 * A setting of the platform that forms need. The answer of the last start is used until the new one comes. It is
 * cleared at the end of the session.
 */
export class Setting<Answer = unknown> {
  private static readonly all: Setting[] = [];

  private isRemembered = false;
  private readonly loads = new LatestAnswer();

  constructor(
    readonly name: SettingName,
    private readonly ask: () => Promise<Answer>,
    /** Without an answer, the setting is not set: the next user must not keep the one of the last user. */
    private readonly take: (answer: Answer | undefined, isRemembered: boolean) => void,
  ) {
    makeAutoObservable<this, 'loads' | 'ask' | 'take'>(
      this,
      { loads: false, name: false, ask: false, take: false },
      { autoBind: true },
    );
    Setting.all.push(this as Setting);
  }

  static areKnown(names: readonly SettingName[]) {
    return names.every(name => Setting.all.some(setting => setting.name === name && setting.isKnown));
  }

  /** Why some of these settings are missing, if the server has said it. */
  static troubleWith(names: readonly SettingName[]) {
    const missing = Setting.all.filter(setting => names.includes(setting.name) && !setting.isKnown);
    return missing.map(({ loads }) => (loads.failure as Refusal | undefined)?.said).find(Boolean);
  }

  /** If the platform refuses the request, it does not have this setting. Then the request is not repeated. */
  get isAnswered() {
    return this.loads.isUpToDate || !!(this.loads.failure as Refusal | undefined)?.isAnswer;
  }
  /** False also after a refusal, which may have been an error of the server. */
  get isUpToDate() {
    return this.loads.isUpToDate;
  }
  get isKnown() {
    return this.isRemembered || this.loads.isAnswered || this.isAnswered;
  }

  /** Shows no errors, as the user has not asked for the setting. */
  async load() {
    await this.loads.take(silently(this.ask), answer => {
      this.take(answer, false);
      kept[this.name] = answer ?? null;
    });
    if (!this.isAnswered) return;
    kept[this.name] ??= null;
    if (AccountSession.isLogin) StorageUtil.saveObjectData(StorageKeys.SettingsKey, kept);
  }

  /** For a press that needs this setting. Waits for a running request. Sends one only if the setting is still missing. */
  async learn() {
    await this.loads.settled();
    if (!this.isKnown) await this.load();
  }

  static async remember() {
    const isCurrent = AccountSession.current();
    const stored = await StorageUtil.getObjectData<typeof kept>(StorageKeys.SettingsKey);
    if (!stored || !isCurrent()) return;
    kept = { ...stored, ...kept };
    runInAction(() => {
      for (const setting of Setting.all) {
        if (setting.loads.isAnswered || setting.isAnswered || !(setting.name in stored)) continue;
        setting.take(stored[setting.name], true);
        setting.isRemembered = true;
      }
    });
  }

  static forget() {
    kept = {};
    runInAction(() => {
      for (const setting of Setting.all) {
        setting.isRemembered = false;
        setting.loads.forget();
        setting.take(undefined, true);
      }
    });
    StorageUtil.clearData(StorageKeys.SettingsKey);
  }
}

AccountSession.onEnd(Setting.forget);
