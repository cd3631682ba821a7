import { Observer } from 'mobx-react';
import { FailedPage } from 'qmt-app-basic-module/src/FailedPage';
import type { ReactNode } from 'react';
import type { PageRecord } from './PageRecord';

interface Props<Value> {
  record: PageRecord<Value>;
  children: (value: Value) => ReactNode;
}

/** The part of a page that needs its record. Where that could not be loaded, a pull tries again. */
export const RecordPage = <Value,>({ record, children }: Props<Value>) => (
  <Observer>
    {() => (
      <>{record.value ? children(record.value) : record.isFailed && <FailedPage onRefresh={record.load} />}</>
    )}
  </Observer>
);
