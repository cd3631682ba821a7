/*
 * Keeps the conversations between users and the platform. A thread belongs to one account, and
 * each handler reaches stored threads through threadsOf, which keeps only those of the caller.
 * Every message is added by say, which also sets the time, the progress and the news flag, so the
 * list, the details and the news check agree with each other.
 */
import { randomUUID } from 'node:crypto';
import type { FeedBackStatusInput, FeedbackInput } from '../../../src/api/auth/FeedBackServiceProxy';
import type { FeedBackEva, FeedBackFrom } from '../../../src/enums/AuthEnums';
import { isWithin, type Page, pageOf, timeText } from '../../Lists';
import type { FeedbackThread } from '../../PlatformData';
import { type Call, InvalidFields, Refusal, type Service } from '../../Service';

type ListQuery = Page & { 'Condition.StartTime'?: string; 'Condition.EndTime'?: string };

const threadsOf = ({ platform, account }: Call<unknown>) =>
  platform.records.feedback.filter(thread => thread.accountId === account.accountId);

/**
 * The search covers the caller's threads only, so the id of another account's thread is refused
 * just like an unknown one.
 */
function threadOf(call: Call<{ feedBackID: string }>) {
  const thread = threadsOf(call).find(each => each.feedBackID === call.input.feedBackID);
  if (!thread) throw new Refusal('数据不存在');
  return thread;
}

/** Adds a message to a thread. */
export function say(thread: FeedbackThread, feedBackFrom: FeedBackFrom, text: string, picID: string[] = []) {
  // Only a message from the platform is news to the user. A message by the user clears the flag,
  // even if an answer was still unread.
  thread.hasNews = feedBackFrom === 'fromPlate';
  // This must run before the push below, as it looks at the entries so far. A user's first message
  // finds none and gives 'submit', the second gives 'userReply', and one from the platform gives
  // 'plateReply'.
  thread.feedBackSpeed = thread.hasNews ? 'plateReply' : thread.entries.length ? 'userReply' : 'submit';
  thread.operTime = timeText();
  thread.entries.push({ datetime_str: thread.operTime, feedBackFrom, contetns: text, picID });
}

export const FeedBack: Service = {
  get: {
    GetList(call: Call<ListQuery>) {
      const { 'Condition.StartTime': from, 'Condition.EndTime': to } = call.input;
      // The filters return new arrays, so sorting leaves the stored order alone. Comparing b with
      // a puts the latest time first.
      const found = threadsOf(call)
        .filter(thread => isWithin(thread.operTime, from, to))
        .sort((a, b) => b.operTime.localeCompare(a.operTime));
      // The total counts all threads in the period, not just those on the page.
      return { totalCount: found.length, items: pageOf(found, call.input) };
    },
    GetFeedBackDetail(call: Call<{ feedBackID: string }>) {
      const thread = threadOf(call);
      // Reading has an effect here: opening the details marks the thread as seen, and
      // HasNewFeedMessage stops counting it.
      thread.hasNews = false;
      return thread.entries;
    },
    HasNewFeedMessage: (call: Call) => threadsOf(call).some(thread => thread.hasNews),
  },
  post: {
    AddFeedBackInfo(call: Call<FeedbackInput>) {
      const { contents, feedBackID, picID } = call.input;
      // The check comes first, so an empty message never leaves a new thread without entries.
      if (!contents) throw new InvalidFields({ Contents: 'Contents 不能为空' });
      const thread = feedBackID ? threadOf(call) : newThread(call.account.accountId, contents);
      // Only a new thread is stored. The list holds the same object that say fills next, so the
      // message needs no second save.
      if (!feedBackID) call.platform.records.feedback.push(thread);
      // The sender in the request is ignored, as a user must not write as the platform.
      const sender = call.account.driverState === 'none' ? 'fromEnterprise' : 'fromDriver';
      // Without pictures, say uses an empty list.
      say(thread, sender, contents, picID);
      return thread.feedBackID;
    },
    UpdateFeedBackSeeStatus(call: Call<FeedBackStatusInput>) {
      threadOf(call).feedBackStatus = call.input.feedBackStatus;
    },
    AddEvaFeedBack(call: Call<{ feedBackID: string; feedBackEva: FeedBackEva }>) {
      threadOf(call).feedBackEva = call.input.feedBackEva;
    },
  },
};

/**
 * A new thread has no entries and no time yet. The caller has to run say on it, which fills in
 * both and relies on the empty entries to recognise the first message.
 */
const newThread = (accountId: string, contents: string): FeedbackThread => ({
  feedBackID: randomUUID(),
  accountId,
  contents,
  operTime: '',
  feedBackStatus: 'notSolve',
  feedBackSpeed: 'submit',
  feedBackEva: 'none',
  hasNews: false,
  entries: [],
});
