import { useRef } from 'react';
import { tellFailure } from '../../../api/tellFailure';
import { Toast } from '../../../platform/Toast';
import { ComPickerField, type ComPickerFieldProps } from './ComPickerField';
import { useWheel } from './useWheel';

/** A choice on a wheel: a text, which a record of the server may lack, or a record with a name. */
export type Choice = string | undefined | { name?: string; label?: string; contactPhone?: string };

interface Props extends ComPickerFieldProps {
  selectItem?: readonly Choice[];
  /** Loads the choices if the user touches the field before they are there. */
  loadItems?: () => Promise<readonly Choice[]>;
  /** The position of the chosen text, if several texts may be equal. */
  chosenAt?: number;
  /** The toast if there is nothing to choose. */
  emptyShow?: string;
  /** The choices are people, shown with their phone numbers. */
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
  const wheel = useWheel();

  const open = (choices: readonly Choice[]) => {
    const texts = choices.map(choice => {
      if (typeof choice !== 'object') return choice ?? '';
      const name = choice.name || choice.label || '';
      return isTwo ? `${name} ${choice.contactPhone ?? ''}` : name;
    });
    if (!texts.length) return Toast.fail(emptyShow || '暂无数据');

    // Two texts may be equal, so remember the position of the last choice.
    const current = isTwo ? `${select} ${select_a}` : select;
    const position = texts[chosen.current] === current ? chosen.current : texts.indexOf(current);
    wheel.open({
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
    wheel.press();
    if (selectItem || !loadItems) open(selectItem ?? []);
    else loadItems().then(open).catch(tellFailure).finally(Toast.loading('加载中...'));
  };

  return <ComPickerField {...field} callBack={callBack ?? press} />;
}
