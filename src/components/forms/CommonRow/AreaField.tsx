import { Toast } from '../../../platform/Toast';
import { ComPickerField, type ComPickerFieldProps } from './ComPickerField';
import { useWheel } from './useWheel';

export interface AreaFieldProps
  extends Pick<ComPickerFieldProps, 'editable' | 'label' | 'placeholder' | 'ref' | 'testID'> {
  select?: string | string[];
}

interface Node {
  name: string;
  childrens?: Node[];
}

interface Props<Area extends Node> extends AreaFieldProps {
  /** Called when the wheel opens. */
  getAreas: () => Promise<Area[]>;
  levels: 2 | 3;
  /** The area that the wheel shows first if the row is empty. */
  home: string[];
  onChoose: (path: Area[]) => void;
}

const names = (areas?: Node[]) => areas?.map(({ name }) => name) ?? [''];

/** A field for a province, a city and perhaps a district, chosen on a wheel. */
export function AreaField<Area extends Node>({
  getAreas,
  levels,
  home,
  onChoose,
  select,
  ...field
}: Props<Area>) {
  const wheel = useWheel();
  const text = Array.isArray(select) ? select.join('') : select;

  const open = async () => {
    wheel.press();
    const areas = await getAreas();
    if (!areas.length) return;
    const pathOf = (selected: number[]) => {
      const province = areas[selected[0]];
      const city = province?.childrens?.[selected[1]];
      return [province, city, city?.childrens?.[selected[2]]].slice(0, levels) as Area[];
    };

    const [province, city, district] = Array.isArray(select) && text ? select : home;
    const at = areas.findIndex(({ name }) => province.includes(name));
    const cities = areas[at]?.childrens ?? [];
    const cityAt = cities.findIndex(({ name }) => name === city);
    const districtAt = names(cities[cityAt]?.childrens).indexOf(district);

    wheel.open({
      title: levels === 3 ? '省市区' : '省市',
      columns: selected => {
        const [province, city] = pathOf(selected);
        return [names(areas), names(province?.childrens), names(city?.childrens)].slice(0, levels);
      },
      selected: [at, cityAt, districtAt],
      onConfirm: selected => {
        const path = pathOf(selected);
        if (path.every(Boolean)) onChoose(path);
        else Toast.fail('地区数据错误');
      },
    });
  };

  return <ComPickerField {...field} select={text} callBack={open} />;
}
