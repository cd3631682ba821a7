import { StorageKeys } from '../storage/StorageKeys';
import { StorageUtil } from '../storage/StorageUtil';
import type { Once } from './DealData';
import type { Question } from './Seen';

/** More than a day of a bad line can leave behind. */
const KEPT = 20;

/**
 * The names of changes that must not be made twice, such as `提现5000元`, by what they are made to: from the moment they are
 * sent until their answer comes. They are stored, since a phone may end the app before that.
 */
class UnansweredChanges {
  private names = new Map<string, string>();
  private readonly isRead = StorageUtil.getObjectData<[subject: string, name: string][]>(
    StorageKeys.unansweredKey,
  ).then(names => {
    this.names = new Map([...(names ?? []), ...this.names]);
  });

  async nameOf(subject: string) {
    await this.isRead;
    return this.names.get(subject);
  }

  begin(subject: string, name: string) {
    this.names.set(subject, name);
    this.store();
  }

  end(subject: string) {
    if (this.names.delete(subject)) this.store();
  }

  private store() {
    StorageUtil.saveObjectData(StorageKeys.unansweredKey, [...this.names].slice(-KEPT));
  }
}

export const Doubts = new UnansweredChanges();

/** After a change that has got no answer, the user decides whether the next one is sent: nobody else can know. */
export async function mayRepeat(
  subject: string,
  { name, newest }: Once,
  confirmed: (question: Question) => Promise<boolean>,
) {
  const last = await Doubts.nameOf(subject);
  if (!last) return true;
  const found = await newest?.().catch(() => undefined);
  const news = found ? `平台最近一笔为${found}` : '可能仍在处理';
  return confirmed({ content: `上一次${last}结果未知，${news}，是否再${name}？` });
}
