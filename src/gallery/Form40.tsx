import { observable } from 'mobx';
import { CommonRow } from '../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../components/forms/CommonRow/RowConfig';
import { Page } from './Page';

const values = observable<Record<string, string>>({});
const cities = ['武汉市', '黄石市', '十堰市', '宜昌市', '襄阳市', '鄂州市', '荆门市', '孝感市'];

const rows = Array.from({ length: 40 }, (_, at): RowConfig => {
  const row = {
    name: `row${at + 1}`,
    label: `第 ${at + 1} 项`,
    isStar: at % 3 === 0,
    isRequired: at % 3 === 0,
  };
  return at % 4 === 3 ? { ...row, rowType: 'picker', selectItem: cities } : { ...row, rowType: 'input' };
});

/** A form as long as the longest one in the app. The benchmark measures one keystroke in it. */
export const Form40 = () => (
  <Page title="40 行表单">
    <CommonRow values={values} array={rows} />
  </Page>
);
