import { Observer } from 'mobx-react';
import { FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { FailedPage } from 'qmt-app-basic-module/src/FailedPage';
import type { ReactNode } from 'react';
import type { PageRecord } from './PageRecord';

interface Props<Value> {
  record: PageRecord<Value>;
  /** Loads the record again when other users have changed something. Not for forms: the user's input would be lost. */
  isFollowing?: boolean;
  children: (value: Value) => ReactNode;
}

/** The part of a page that needs the record. After a failure, it shows the error page, and a pull tries again. */
export const RecordPage = <Value,>({ record, isFollowing, children }: Props<Value>) => (
  <Observer>
    {() => (
      <>
        {isFollowing && <FollowChanges renew={record.renew} />}
        {record.value
          ? children(record.value)
          : !!record.failure && <FailedPage onRefresh={record.load} reason={record.failure} />}
      </>
    )}
  </Observer>
);
