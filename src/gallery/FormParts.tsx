/*
 * Builds a whole page from a PageBuilder data list of navigation bar, notice, input row and
 * button, where the row and the button share one observable, so the toast shows the plate entered.
 */
import { observable } from 'mobx';
import { NoticeBar } from '../components/order/NoticeBar';
import { Toast } from '../platform/Toast';
import { PageBuilder } from '../scene/carrier/pool/PageBuilder';

const values = observable({ plate: '' });

export const FormParts = () => (
  <PageBuilder
    data={[
      { nav: { title: '添加车辆' } },
      { base: { view: () => <NoticeBar yellowBackgroundText="车辆审核通过后才能派车" /> } },
      { row: { values, data: [{ rowType: 'input', name: 'plate', label: '车牌号', isRequired: true }] } },
      { btn: { text: '提交', input: () => values, action: () => Toast.success(`已提交 ${values.plate}`) } },
    ]}
  />
);
