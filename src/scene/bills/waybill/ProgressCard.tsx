import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, View } from 'react-native';
import type { ConsignmentDetail } from '../../../api/bill/ConsignmentServiceProxy';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { DateUtil } from '../../../model/format/DateUtil';
import { Images } from '../../../model/Images';
import { Router } from '../../../platform/Router';
import { BillImages } from '../BillImages';

/** The newest step of a waybill. A press opens the list of all steps. */
export function ProgressCard({ waybill }: { waybill: ConsignmentDetail }) {
  const { consignmentId, status, publishTime, taskDescribe } = CardDataBuilder.handleTaskCardData(waybill);
  const open = () => {
    if (consignmentId) Router.push('WayBillProgress', { consignmentId });
  };
  return (
    <OnceTouch style={styles.card} onPress={open}>
      <Image source={BillImages.way_bill_process_card} style={styles.picture} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={styles.status}>{status}</Text>
          <Image source={Images.newbroker.waybill_right_arrow} style={styles.arrow} resizeMode="contain" />
          <Text style={styles.time}>{DateUtil.serviceTimeConvertTimeWithoutSecond(publishTime)}</Text>
        </View>
        <Text style={styles.text}>{taskDescribe}</Text>
      </View>
    </OnceTouch>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    padding: 16,
    backgroundColor: 'white',
  },
  picture: { width: 40, height: 40 },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center' },
  status: { color: color.main_color, fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
  arrow: { width: 7, height: 12, marginLeft: 8 },
  time: { flex: 1, textAlign: 'right', color: color.text_second_auxiliary_color, fontSize: 11 },
  text: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
});
