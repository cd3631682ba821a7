import { FailedPage } from 'qmt-app-basic-module/src/FailedPage';
import type { ReactNode, RefObject } from 'react';
import { View } from 'react-native';
import type { CarrierOrderRecord } from '../../api/bill/CarrierOrderServiceProxy';
import { CardDataBuilder } from '../../model/cards/CardDataBuilder';
import { CommonRow, type CommonRowProps } from '../forms/CommonRow/CommonRow';
import { FormScroll } from '../forms/FormScroll';
import { NavigationBar } from '../frame/NavigationBar';
import { Styles } from '../Styles';
import { InfoGrid } from './InfoGrid';
import { NoticeBar } from './NoticeBar';

interface Props extends Pick<CommonRowProps, 'array' | 'valueChangedHandler'> {
  /** Empty until it is loaded. */
  order: Partial<CarrierOrderRecord>;
  /** Why it could not be loaded. */
  failure: unknown;
  onRefresh: () => void;
  /** Shows only the remaining quantity of the order. */
  isShort?: boolean;
  form: RefObject<CommonRow | null>;
  /** The buttons at the bottom. */
  children: ReactNode;
}

/** The page to dispatch trucks for a carrier order. The form is only shown while the order has a remaining quantity. */
export function DispatchPage({ order, failure, onRefresh, isShort, form, children, ...rows }: Props) {
  const isOpen = Number(order.residueQty) > 0;
  return (
    <>
      <NavigationBar title="添加派车" />
      {!!failure && !order.id && <FailedPage onRefresh={onRefresh} reason={failure} />}
      {!!order.id && (
        <FormScroll>
          <InfoGrid title="承运信息" source={CardDataBuilder.handleDeliveryCarInfo(order)} />
          <NoticeBar
            yellowBackgroundText={CardDataBuilder.handleCarrierDetailYellowBackgroundText(order, isShort)}
          />
          {isOpen && (
            <View style={styles.form}>
              <CommonRow ref={form} {...rows} />
            </View>
          )}
        </FormScroll>
      )}
      {isOpen && children}
    </>
  );
}

const styles = Styles.create({ form: { marginTop: 8 } });
