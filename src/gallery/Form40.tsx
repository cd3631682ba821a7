import { observer } from 'mobx-react';
import { RowType } from 'qmt-app-basic-module/src/RowType';
import { CommonRow } from '../components/forms/CommonRow/CommonRow';
import { FormValues } from './FormValues';
import { Page } from './Page';

const values = new FormValues();
const cities = ['武汉市', '黄石市', '十堰市', '宜昌市', '襄阳市', '鄂州市', '荆门市', '孝感市'];

/** As long as the longest form of the app, to measure what a keystroke costs. */
export const Form40 = observer(() => (
  <Page title="40 行表单">
    <CommonRow
      valueChangedHandler={values.set}
      array={Array.from({ length: 40 }, (_, at) => {
        const name = `row${at + 1}`;
        const row = { name, label: `第 ${at + 1} 项`, isStar: at % 3 === 0, isRequired: at % 3 === 0 };
        return at % 4 === 3
          ? {
              ...row,
              rowType: RowType.RowPicker,
              placeholder: '请选择',
              selectItem: cities.map(name => ({ name })),
              select: values.text(name),
            }
          : { ...row, rowType: RowType.RowInput, placeholder: '请输入', initValue: values.text(name) };
      })}
    />
  </Page>
));
