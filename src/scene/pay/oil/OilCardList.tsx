import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { BillReview } from '../../../api/BillReview';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { OilCardItem, type OwnOilCard } from './OilCardItem';

export const OilCardList = () => (
  <>
    <NavigationBar title="我的油卡" isShowTitleLine={false} />
    <CommonList<OwnOilCard>
      pageSize={30}
      onFetch={({ skip, take }) => BillReview.getOilCardService().getOwnOilCardList('', skip, take)}
      rowKey={({ cardNum }, index) => cardNum || index}
      renderItem={card => <OilCardItem card={card} />}
      separator={() => null}
    />
  </>
);
