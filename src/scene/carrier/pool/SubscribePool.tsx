import type { ListQuery, ListSource } from 'qmt-app-basic-module/src/ListSource';
import { View } from 'react-native';
import { BillReview } from '../../../api/BillReview';
import type { OrderFields } from '../../../api/bill/OrderFields';
import type { DriverScrambleRecord } from '../../../api/bill/ScrambleServiceProxy';
import { CardButton } from '../../../components/buttons/CardButton';
import { CardButtons } from '../../../components/order/CardButtons';
import { Styles } from '../../../components/Styles';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { Events } from '../../../platform/Events';
import { Router } from '../../../platform/Router';
import { DriverScrambleCard } from './DriverScrambleCard';
import { PageBuilder } from './PageBuilder';

interface Props {
  /** The goods source or carrier order that is open to drivers. */
  data: OrderFields;
  /** Called after a truck was sent. Not needed for goods sources, whose lists refresh by themselves. */
  refreshData?: () => void;
}

/** A reservation after an action, until the list is loaded again. */
const refused = { status: 'bidders', status_Text: '已拒绝' } as const;
const confirmed = { status: 'winning', status_Text: '待派车' } as const;
const sent = { status: 'assginTurcked', status_Text: '已派车' } as const;

/** The drivers who have reserved a load. */
export function SubscribePool({ data, refreshData }: Props) {
  const load = ({ skip, take }: ListQuery) =>
    BillReview.getScrambleService().getDriverScrambleListByBillId({
      condition: { scrambleInfoId: data.scrambleInfoId ?? '' },
      skipCount: skip,
      maxResultCount: take,
    });

  const renderItem: ListSource<DriverScrambleRecord>['renderItem'] = (reservation, { refresh }) => {
    const item = CardDataBuilder.handlePoolData(data, reservation);
    const { status } = reservation;
    const scrambles = BillReview.getScrambleService();
    const answer =
      (send: typeof scrambles.driverScrambleConFirm, now: Partial<DriverScrambleRecord>) => () => ({
        requestPromise: () => send({ driverScrambleId: reservation.id }),
        dealResponse: () => refresh(now),
      });
    const refreshList = () => {
      refresh(sent);
      refreshData?.();
      Events.emit('updateList');
    };
    return (
      <>
        <DriverScrambleCard item={item} />
        <View style={styles.buttons}>
          <CardButtons>
            {status === 'priced' && (
              <CardButton text="拒绝" action={answer(scrambles.driverScrambleRefused, refused)} />
            )}
            {status === 'priced' && (
              <CardButton
                text="确认"
                type="main"
                action={answer(scrambles.driverScrambleConFirm, confirmed)}
              />
            )}
            {status === 'winning' && (
              <CardButton
                text="派车"
                type="main"
                onClick={() => Router.push('SendCar', { data: item, order: data, refreshList })}
              />
            )}
          </CardButtons>
        </View>
      </>
    );
  };

  return (
    <PageBuilder<DriverScrambleRecord>
      data={[{ nav: { title: '预约池' } }, { list: { onFetch: load, renderItem, separator: () => null } }]}
    />
  );
}

const styles = Styles.create({
  // Also without buttons: otherwise a refusal would move the next cards under the finger.
  buttons: { minHeight: 50, backgroundColor: 'white' },
});
