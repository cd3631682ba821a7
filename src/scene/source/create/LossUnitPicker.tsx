import { observer } from 'mobx-react';
import { SelectPicker } from '../../../components/forms/SelectPicker';
import type { CreateSourceForm } from '../../../store/source/CreateSourceForm';
import { lossUnits } from '../../../store/source/lossRate';

export const LossUnitPicker = observer(({ form }: { form: CreateSourceForm }) => (
  <SelectPicker
    title="请选择单位"
    selectItem={lossUnits}
    selectedValue={form.lossUnit}
    confirmCall={form.setLossUnit}
  />
));
