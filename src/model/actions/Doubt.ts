import { AccountSession } from '../AccountSession';
import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';
import type { Once } from './DealData';
import type { Question } from './Seen';

/** The number of stored names. A day with a bad network needs fewer. */
const KEPT = 20;

type Names = [subject: string, name: string][];

/** The names of the changes without an answer, by subject. */
let names = new Map<string, string>();
let stored = Promise.resolve();

/** Subjects for which the user has already seen the question. He can send a different change without a second one. */
const asked = new Set<string>();
AccountSession.onEnd(() => asked.clear());

const store = () => {
  stored = StorageUtil.saveObjectData(StorageKeys.unansweredKey, [...names].slice(-KEPT));
};

/** Another tab of the browser may have added names. */
async function read() {
  await stored;
  const kept = await StorageUtil.getObjectData<Names>(StorageKeys.unansweredKey);
  names = new Map([...(Array.isArray(kept) ? kept : []), ...names]);
}

/**
 * A change that must not be made twice, such as a payment. Its name is stored until its result is known, because the
 * phone may end the app before that.
 */
export class Doubt {
  private isAsked = false;

  constructor(
    private readonly subject: string,
    private readonly once: () => Once,
  ) {}

  /**
   * If the last result is unknown, a text about it and the newest record on the platform, unless `said` already contains
   * that record. Otherwise "".
   */
  private async last(said = '') {
    const { name, newest } = this.once();
    await read();
    const last = names.get(this.subject);
    if (!last || (last !== name && asked.has(this.subject))) return '';
    asked.add(this.subject);
    const found = await newest?.().catch(() => undefined);
    if (found && said.includes(found)) return `上一次${last}结果未知`;
    return `上一次${last}结果未知，${found ? `平台最新记录为${found}` : '可能仍在处理'}`;
  }

  /** The last change may be the reason why the record differs, so the question about the record mentions it. */
  async addTo(question: Question) {
    const last = typeof question.content === 'string' && (await this.last(question.content));
    if (!last) return question;
    this.isAsked = true;
    return { ...question, content: `${last}。\n${question.content}` };
  }

  /**
   * Asks the user whether to send this change, if `last` has something to say. A colleague may change the record while he
   * reads the question, so `stillStands` reads it again.
   */
  async mayBegin(confirmed: (question: Question) => Promise<boolean>, stillStands = async () => true) {
    const last = !this.isAsked && (await this.last());
    return !last || ((await confirmed({ content: `${last}，是否再${this.once().name}？` })) && stillStands());
  }

  begin() {
    asked.delete(this.subject);
    names.set(this.subject, this.once().name);
    store();
  }

  end() {
    if (names.delete(this.subject)) store();
  }
}
