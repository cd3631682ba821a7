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

/** Loads the areas if the start of the app could not. If this fails too, the request shows the reason. */
async function loadAreas() {
  if (!GlobalDataUtils.getArea().length)
    await CommonRequest.download_city().finally(Toast.loading('加载中...'));
  return GlobalDataUtils.getArea();
}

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
