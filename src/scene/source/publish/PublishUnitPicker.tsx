import { observer } from 'mobx-react';
import { SelectPicker } from '../../../components/forms/SelectPicker';
import type { PublishForm } from '../../../store/source/PublishForm';

export const PublishUnitPicker = observer(({ form }: { form: PublishForm }) => (
  <SelectPicker
    title="请选择单位"
    selectItem={form.units.map(({ name }) => name)}
    selectedValue={form.unitText}
    confirmCall={form.chooseUnit}
  />
));
