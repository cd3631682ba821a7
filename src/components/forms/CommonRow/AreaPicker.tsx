import type { AreaNode } from '../../../api/auth/AreaServiceProxy';
import { GlobalDataUtils } from '../../../model/settings/GlobalDataUtils';
import { AreaField, type AreaFieldProps } from './AreaField';

type Place = Pick<AreaNode, 'name' | 'id' | 'pyCode'>;

export interface AreaPlace {
  province: Place;
  city: Place;
  district: Place;
}

interface Props extends AreaFieldProps {
  onChange: (place: AreaPlace) => void;
}

const place = ({ name, id, pyCode }: AreaNode): Place => ({ name, id, pyCode });

/** Province, city and district, from the tree that the server supplies. */
export function AreaPicker({ onChange, ...field }: Props) {
  return (
    <AreaField
      {...field}
      getAreas={GlobalDataUtils.getArea}
      levels={3}
      home={['北京市', '北京市', '朝阳区']}
      onChoose={path => {
        const [province, city, district] = path.map(place);
        onChange({ province, city, district });
      }}
    />
  );
}
