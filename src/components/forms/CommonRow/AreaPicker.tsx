import type { AreaNode } from '../../../api/auth/AreaServiceProxy';
import { loadAreas } from '../../../model/settings/loadAreas';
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

/** A field for province, city and district, with the server's areas and ids. */
export function AreaPicker({ onChange, ...field }: Props) {
  return (
    <AreaField
      {...field}
      getAreas={loadAreas}
      levels={3}
      home={['北京市', '北京市', '朝阳区']}
      onChoose={path => {
        const [province, city, district] = path.map(place);
        onChange({ province, city, district });
      }}
    />
  );
}
