import type { AreaNode } from '../../../api/auth/AreaServiceProxy';
import { CommonRequest } from '../../../model/settings/CommonRequest';
import { GlobalDataUtils } from '../../../model/settings/GlobalDataUtils';
import { Toast } from '../../../platform/Toast';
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

/** The tree is asked for again where it has not come; the request tells why it does not. */
async function loadAreas() {
  if (!GlobalDataUtils.getArea().length) {
    const endLoading = Toast.loading('加载中...');
    await CommonRequest.download_city();
    endLoading();
  }
  return GlobalDataUtils.getArea();
}

/** Province, city and district, from the tree that the server supplies. */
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
