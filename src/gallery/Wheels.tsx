/*
 * Shows PickerTime with different columns, limits, formats and starting values. Each field keeps
 * its own value, so the samples don't affect each other, and the caption shows the format where
 * one is given.
 */
import { PickerTime, type PickerTimeProps } from 'qmt-app-basic-module/src/PickerTime';
import { useState } from 'react';
import { Styles } from '../components/Styles';
import { Page } from './Page';
import { Sample } from './Sample';

function Field(props: PickerTimeProps) {
  // The select prop is only the starting value; from then on the state holds what the user picks.
  const [value, setValue] = useState<PickerTimeProps['select']>(props.select);
  // The order of the props matters: select and onChange stand after the spread, so that the state
  // wins over the starting value, while the placeholder stands before it and can be replaced.
  return (
    <Sample name={`${props.label}${props.format ? `（${props.format}）` : ''}`} style={styles.field}>
      <PickerTime placeholder="请选择" {...props} select={value} onChange={setValue} />
    </Sample>
  );
}

const now = new Date();
/**
 * Year, month, day, hour and minute, in the order of the columns. getMonth counts from 0, so March
 * gives 2 and needs the 1 added. It is computed once at load, so the limits don't move while the
 * page is open.
 */
const today = [now.getFullYear(), now.getMonth() + 1, now.getDate(), now.getHours(), now.getMinutes()];

export function Wheels() {
  return (
    <Page title="滚轮">
      <Field label="注册日期" rowType="date" endView />
      <Field label="有效期至，可选长期" rowType="date" futureTime={50} showLongTerm />
      <Field label="年" rowType="comTime" timeType="y" />
      <Field label="月份" rowType="comTime" timeType="m" select={[2024, 2]} />
      <Field
        label="装货时间，不早于现在"
        rowType="comTime"
        timeType="h"
        startTime={today}
        length={1}
        format="YY-MM-DD HH"
      />
      <Field
        label="签收时间，不晚于现在"
        rowType="comTime"
        timeType="mi"
        endTime={today}
        format="YY-MM-DD HH:mm"
      />
      <Field label="六列" rowType="comTime" timeType="s" format="YY-MM-DD HH:mm:SS" />
      <Field label="不可编辑" rowType="comTime" editable={false} select="2024-05-17" />
    </Page>
  );
}

/**
 * Without the padding of Sample, the picker has the full 48 of the height.
 */
const styles = Styles.create({ field: { height: 48, paddingLeft: 16, paddingVertical: 0 } });
