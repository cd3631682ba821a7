import { Toast } from '../../platform/Toast';
import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';
import type { Once } from './DealData';
import type { Question } from './Seen';

/** More than a day of a bad line can leave behind. */
const KEPT = 20;

type Names = [subject: string, name: string][];

/** The names of the changes that have got no answer yet, by what they are made to. */
let names = new Map<string, string>();
const areRead = StorageUtil.getObjectData<Names>(StorageKeys.unansweredKey).then(stored => {
  names = new Map([...(stored ?? []), ...names]);
});

const store = () => StorageUtil.saveObjectData(StorageKeys.unansweredKey, [...names].slice(-KEPT));

/**
 * A change that must not be made twice. Its name is stored from the moment it is sent until its answer comes, since a phone
 * may end the app before that.
 */
export class Doubt {
  constructor(
    private readonly subject: string,
    private readonly once: Once,
  ) {}

  /** Tells of an earlier one without an answer, and what the platform has since. */
  async last() {
    const { newest } = this.once;
    await areRead;
    const last = names.get(this.subject);
    if (!last) return '';
    const endLoading = newest ? Toast.loading('请稍后···') : () => {};
    const found = await newest?.().catch(() => undefined);
    endLoading();
    return `上一次${last}结果未知，${found ? `平台最近一笔为${found}` : '可能仍在处理'}`;
  }

  /** After an earlier one without an answer, the user decides whether this one is sent: nobody else can know. */
  async mayBegin(confirmed: (question: Question) => Promise<boolean>) {
    const last = await this.last();
    return !last || confirmed({ content: `${last}，是否再${this.once.name}？` });
  }

  begin() {
    names.set(this.subject, this.once.name);
    store();
  }

  end() {
    if (names.delete(this.subject)) store();
  }
}
