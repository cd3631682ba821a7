import { Toast } from '../../platform/Toast';
import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';
import type { Once } from './DealData';
import type { Question } from './Seen';

/** The number of stored names. A day with a bad network needs fewer. */
const KEPT = 20;

type Names = [subject: string, name: string][];

/** The names of the changes without an answer, by subject. */
let names = new Map<string, string>();
const areRead = StorageUtil.getObjectData<Names>(StorageKeys.unansweredKey).then(stored => {
  names = new Map([...(stored ?? []), ...names]);
});

const store = () => StorageUtil.saveObjectData(StorageKeys.unansweredKey, [...names].slice(-KEPT));

/**
 * A change that must not be made twice, such as a payment. Its name is stored until its answer comes, because the
 * phone may end the app before that.
 */
export class Doubt {
  private isAsked = false;

  constructor(
    private readonly subject: string,
    private readonly once: () => Once,
    /** The name of the last change of this form, if the form stayed open after its answer. */
    private readonly answered: { current?: string } = {},
  ) {}

  /**
   * If the last change got no answer, a text about it and the newest record on the platform. If it was answered and the
   * form is still open, a text that says so. Otherwise "".
   */
  private async last() {
    if (this.answered.current) return `上一次${this.answered.current}已处理`;
    const { newest } = this.once();
    await areRead;
    const last = names.get(this.subject);
    if (!last) return '';
    const endLoading = newest ? Toast.loading('请稍后···') : () => {};
    const found = await newest?.().catch(() => undefined);
    endLoading();
    return `上一次${last}结果未知，${found ? `平台最近一笔为${found}` : '可能仍在处理'}`;
  }

  /** The last change may be the reason why the record differs, so the question about the record mentions it. */
  async addTo(question: Question) {
    const last = typeof question.content === 'string' && (await this.last());
    if (!last) return question;
    this.isAsked = true;
    return { ...question, content: `${last}。\n${question.content}` };
  }

  /** Asks the user whether to send this change, if `last` has something to say. */
  async mayBegin(confirmed: (question: Question) => Promise<boolean>) {
    const last = !this.isAsked && (await this.last());
    return !last || confirmed({ content: `${last}，是否再${this.once().name}？` });
  }

  begin() {
    this.answered.current = undefined;
    names.set(this.subject, this.once().name);
    store();
  }

  end(isFormKept = false) {
    if (isFormKept) this.answered.current = names.get(this.subject);
    if (names.delete(this.subject)) store();
  }
}
