import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { useRef } from 'react';
import { Toast } from '../../../platform/Toast';
import { ComPickerField } from './ComPickerField';

/** A choice: a text or a record with a name. */
export type Choice = string | { name?: string; label?: string; contactPhone?: string };

interface Props {
  label?: string;
  select?: string;
  /** A second text after the choice. */
  select_a?: string;
  selectItem?: readonly Choice[];
  placeholder?: string;
  /** Says why there is nothing to choose. */
  emptyShow?: string;
  /** Records are people: shown with their phone number. */
  isTwo?: boolean;
  editable?: boolean;
  testID?: string;
  /** Opens another chooser in place of the wheel. */
  callBack?: () => void;
  onChange: (text: string, position: number) => void;
}

export function WheelPickerField({ selectItem = [], emptyShow, isTwo, callBack, onChange, ...field }: Props) {
  const { label = '', select = '', select_a = '' } = field;
  const chosen = useRef(-1);

  const open = () => {
    const texts = selectItem.map(choice => {
      if (typeof choice === 'string') return choice;
      const name = choice.name || choice.label || '';
      return isTwo ? `${name} ${choice.contactPhone ?? ''}` : name;
    });
    if (!texts.length) return Toast.fail(emptyShow || '暂无数据');

    // Two choices may read the same: the one that was taken last is offered again.
    const current = isTwo ? `${select} ${select_a}` : select;
    const position = texts[chosen.current] === current ? chosen.current : texts.indexOf(current);
    WheelPicker.open({
      title: label,
      columns: () => [texts],
      selected: [position],
      onConfirm: ([position]) => {
        chosen.current = position;
        onChange(texts[position], position);
      },
    });
  };

  return <ComPickerField {...field} callBack={callBack ?? open} />;
}
