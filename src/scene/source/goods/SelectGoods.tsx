import { AuthApi } from '../../../api/AuthApi';
import type { Goods } from '../../../api/auth/GoodsServiceProxy';
import { SelectComponent } from '../../../components/lists/SelectComponent';
import { Router } from '../../../platform/Router';
import type { PickedGoods } from '../../../store/source/CreateSourceStore';
import { GoodsPickItem } from './GoodsPickItem';

interface Props {
  chooseBack: (goods: PickedGoods) => void;
}

export const SelectGoods = ({ chooseBack }: Props) => (
  <SelectComponent<Goods>
    title="选择货品"
    rightTitle="添加货品"
    rightPress={addGoodsCall => Router.push('AddGoods', { chooseBack, addGoodsCall })}
    onFetch={({ search, skip, take }) => AuthApi.getGoodsServiceService().getCombox(search, skip, take)}
    renderItem={goods => <GoodsPickItem goods={goods} />}
    chooseBack={chooseBack}
  />
);
