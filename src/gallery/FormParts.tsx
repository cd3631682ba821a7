import { RowType } from 'qmt-app-basic-module/src/RowType';
import { useState } from 'react';
import { PageBuilder } from '../components/lists/PageBuilder';
import { NoticeBar } from '../components/order/NoticeBar';
import { Toast } from '../platform/Toast';

export function FormParts() {
  const [plate, setPlate] = useState('');
  const row = { rowType: RowType.RowInput, name: 'plate', label: '车牌号', placeholder: '请输入车牌号' };
  return (
    <PageBuilder
      data={[
        { nav: { title: '添加车辆' } },
        { base: { view: () => <NoticeBar yellowBackgroundText="车辆审核通过后才能派车" /> } },
        {
          row: {
            data: [{ ...row, initValue: plate, isRequired: true }],
            valueChangedHandler: (_, value) => setPlate(String(value)),
          },
        },
        { btn: { text: '提交', action: () => Toast.success(`已提交 ${plate}`) } },
      ]}
    />
  );
}
