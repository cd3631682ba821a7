import { observer } from 'mobx-react';
import { SelectPicker } from '../../components/forms/SelectPicker';
import { type LossUnit, lossUnits } from '../../store/source/lossRate';

interface Props {
  form: { lossUnit: LossUnit; setLossUnit: (unit: string) => void };
}

export const LossUnitPicker = observer(({ form }: Props) => (
  <SelectPicker
    title="请选择单位"
    selectItem={lossUnits}
    selectedValue={form.lossUnit}
    confirmCall={form.setLossUnit}
  />
));
