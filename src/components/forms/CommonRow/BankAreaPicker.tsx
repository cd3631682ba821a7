import { RowType } from 'qmt-app-basic-module/src/RowType';
import { AreaField, type AreaFieldProps } from './AreaField';
import type { Division } from './AreaTable';

type Place = Pick<Division, 'name' | 'code'>;

export interface BankPlace {
  province: Place;
  city: Place;
  district?: Place;
}

interface Props extends AreaFieldProps {
  rowType?: string;
  onChange: (place: BankPlace) => void;
}

const place = ({ name, code }: Division): Place => ({ name, code });

/** A field for province, city and perhaps district, with the official codes that banks need. */
export function BankAreaPicker({ rowType, onChange, ...field }: Props) {
  const withDistrict = rowType !== RowType.BankCityAddress;
  return (
    <AreaField
      {...field}
      getAreas={async () => (await import('./AreaTable')).AreaTable}
      levels={withDistrict ? 3 : 2}
      home={['北京', '北京市', '朝阳区']}
      onChoose={path => {
        const [province, city, district] = path.map(place);
        onChange(withDistrict ? { province, city, district } : { province, city });
      }}
    />
  );
}
