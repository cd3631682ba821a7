import { useRef } from 'react';
import { tellFailure } from '../../../api/tellFailure';
import { Toast } from '../../../platform/Toast';
import { ComPickerField, type ComPickerFieldProps } from './ComPickerField';
import { useWheel } from './useWheel';

/** A choice: a text or a record with a name. */
export type Choice = string | { name?: string; label?: string; contactPhone?: string };

interface Props extends ComPickerFieldProps {
  selectItem?: readonly Choice[];
  /** Asks for the choices when the field is touched before they have come. */
  loadItems?: () => Promise<readonly Choice[]>;
  /** The position of the choice, where others may read the same. */
  chosenAt?: number;
  /** Says why there is nothing to choose. */
  emptyShow?: string;
  /** Records are people: shown with their phone number. */
  isTwo?: boolean;
  onChange: (text: string, position: number) => void;
}

export function WheelPickerField({
  selectItem,
  loadItems,
  chosenAt = -1,
  emptyShow,
  isTwo,
  callBack,
  onChange,
  ...field
}: Props) {
  const { label = '', select = '', select_a = '' } = field;
  const chosen = useRef(-1);
  if (chosenAt >= 0) chosen.current = chosenAt;
  const openWheel = useWheel();

  const open = (choices: readonly Choice[]) => {
    const texts = choices.map(choice => {
      if (typeof choice === 'string') return choice;
      const name = choice.name || choice.label || '';
      return isTwo ? `${name} ${choice.contactPhone ?? ''}` : name;
    });
    if (!texts.length) return Toast.fail(emptyShow || '暂无数据');

    // Two choices may read the same: the one that was taken last is offered again.
    const current = isTwo ? `${select} ${select_a}` : select;
    const position = texts[chosen.current] === current ? chosen.current : texts.indexOf(current);
    openWheel({
      title: label,
      columns: () => [texts],
      selected: [position],
      onConfirm: ([position]) => {
        chosen.current = position;
        onChange(texts[position], position);
      },
    });
  };

  const press = () => {
    if (selectItem || !loadItems) return open(selectItem ?? []);
    const endLoading = Toast.loading('加载中...');
    loadItems().then(open).catch(tellFailure).finally(endLoading);
  };

  return <ComPickerField {...field} callBack={callBack ?? press} />;
}
