import { Observer } from 'mobx-react';
import { FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { FailedPage } from 'qmt-app-basic-module/src/FailedPage';
import type { ReactNode } from 'react';
import type { PageRecord } from './PageRecord';

interface Props<Value> {
  record: PageRecord<Value>;
  /** Shows what others do with the record. A form keeps what was typed instead. */
  isFollowing?: boolean;
  children: (value: Value) => ReactNode;
}

/** The part of a page that needs its record. Where that could not be loaded, a pull tries again. */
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
