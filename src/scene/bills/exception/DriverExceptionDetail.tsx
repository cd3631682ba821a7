import { ScrollView } from 'react-native';
import type { DriverException } from '../../../api/bill/AbnormalServiceProxy';
import { ButtonBar } from '../../../components/buttons/ButtonBar';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { LongLabels } from '../../../components/order/InfoLine';
import { Styles } from '../../../components/Styles';
import { DateUtil } from '../../../model/format/DateUtil';
import type { Done } from '../../../store/bills/ExceptionStore';
import { DriverBlock } from './DriverBlock';
import { driverButtons } from './exceptionButtons';

interface Props {
  /** The record from the list. */
  source: DriverException;
  dispatchCallBack?: Done;
}

/** A problem that a driver has reported. */
export class DriverExceptionDetail extends BaseScreen<Props> {
  renderView() {
    const { source: trouble, dispatchCallBack } = this.props;
    return (
      <>
        <NavigationBar title="司机处理详情" />
        <ScrollView contentContainerStyle={styles.content}>
          <LongLabels.Provider value>
            <InfoGrid
              title="订单信息"
              source={[
                { title: '货源订单号', value: trouble.sourceOrderCode },
                { title: '承运订单号', value: trouble.carrierOrderCode },
                { title: '运单号', value: trouble.billCode },
                { title: '派单时间', value: DateUtil.serviceTimeConvertTimeWithoutSecond(trouble.orderDate) },
              ]}
            />
            <InfoGrid
              title="异常信息"
              source={[
                { title: '异常类型', value: trouble.exceptionType_Text },
                { title: '异常内容', value: trouble.exceptionContent },
                {
                  title: '异常日期',
                  value: DateUtil.serviceTimeConvertTimeWithoutSecond(trouble.exceptionTime),
                },
              ]}
            />
            <DriverBlock trip={trouble} carNo={trouble.plateNumber} />
            <InfoGrid
              title="处理信息"
              source={[
                { title: '处理时间', value: DateUtil.serviceTimeConvertTimeWithoutSecond(trouble.replyTime) },
                { title: '处理状态', value: trouble.replyerStatus_Text },
                { title: '处理结果', value: trouble.exceptionReply },
                { title: '处理人', value: trouble.replyer },
              ]}
            />
          </LongLabels.Provider>
        </ScrollView>
        <ButtonBar buttons={driverButtons(trouble, { done: now => dispatchCallBack?.(now) })} />
      </>
    );
  }
}

const styles = Styles.create({ content: { paddingBottom: 16 } });
