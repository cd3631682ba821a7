import encodeQR from 'qr';
import { useMemo, useRef } from 'react';
import { Image, ImageBackground, ScrollView, View } from 'react-native';
import type { OrderFields } from '../../../api/bill/OrderFields';
import { serviceConfig } from '../../../api/ServiceConfig';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { priceText, whole } from '../../../model/format/UnitTexts';
import { savePicture } from '../../../platform/savePicture';
import { Toast } from '../../../platform/Toast';
import { SourceImages } from '../SourceImages';

/** The drivers' app, which scans the code. */
const DriverAppConfig = { application_id: 'com.kestrovan.driver' };

interface Props {
  /** A goods source or a carrier order. */
  dataSource: OrderFields;
  scrambleIdentify: string;
  enterpriseName?: string;
  /** The label of the order number. */
  orderLabel: string;
}

/** The price for drivers. If the order is offered by the car, the price is per car. */
function priceOf({ publicPrice, freightPrice, priceUnit_txt = '', ...order }: OrderFields) {
  if (!publicPrice) return priceText(freightPrice, ` ${priceUnit_txt}`);
  const isByCar = order.publishUnitType === 'cube';
  return priceText(publicPrice, ` ${isByCar ? whole`元/${order.publishUnitType_Text}` : priceUnit_txt}`);
}

/** The QR code of a load that is published to drivers. They scan it to take the load. */
export function OrderQRCode({ dataSource, scrambleIdentify, enterpriseName, orderLabel }: Props) {
  const { goodsName, billCode, deliveryAddress, receivingAddress, isTransportPriceShow } = dataSource;
  const card = useRef<View>(null);
  const address = `${serviceConfig.serviceWebURL}/scan_code/scan_code.html?orderId=${scrambleIdentify}&packageName=${DriverAppConfig.application_id}`;
  const uri = useMemo(() => encodeQR(address, 'data-url', { border: 1, scale: 8 }), [address]);

  const saveQrToDisk = async () => {
    const endLoading = Toast.loading('正在保存...');
    try {
      const isSaved = await savePicture(card, `订单二维码${billCode ?? ''}`);
      endLoading();
      Toast.show(isSaved ? '二维码保存成功' : '没有保存到相册的权限，请在系统设置中开启');
    } catch {
      Toast.show('二维码保存失败');
    }
  };

  return (
    <View style={styles.scene}>
      <NavigationBar
        title="订单二维码"
        style={styles.bar}
        titleStyle={styles.white}
        leftImageStyle={styles.back}
        rightTitle="保存到手机"
        rightTextStyle={styles.white}
        isShowTitleLine={false}
        onRight={saveQrToDisk}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.frame}>
          <View ref={card} collapsable={false} style={styles.card}>
            <Text style={styles.name}>{enterpriseName}</Text>
            <ImageBackground source={SourceImages.auth_bg_icon} style={styles.badge}>
              <Text style={styles.badgeText}>已认证</Text>
            </ImageBackground>
            <Image accessibilityLabel="二维码" source={{ uri }} style={styles.code} />
            <View style={styles.lines}>
              <Text style={styles.line}>{whole`货品名称：${goodsName}`}</Text>
              <Text style={styles.line}>{whole`${orderLabel}${billCode}`}</Text>
              <Text style={styles.line}>
                {whole`线路：${[deliveryAddress, receivingAddress].filter(Boolean).join('  -  ')}`}
              </Text>
              {isTransportPriceShow && <Text style={styles.line}>{whole`价格：${priceOf(dataSource)}`}</Text>}
            </View>
          </View>
        </View>
        <Text style={styles.hint}>订单二维码，用于司机扫码抢单</Text>
      </ScrollView>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  scene: { flex: 1, backgroundColor: color.main_color },
  bar: { backgroundColor: color.main_color },
  white: { color: 'white' },
  back: { tintColor: 'white' },
  content: { padding: 24 },
  frame: { borderRadius: 8, overflow: 'hidden' },
  // No rounded corners here: they would be black in the saved JPEG.
  card: { alignItems: 'center', padding: 24, backgroundColor: 'white' },
  name: { textAlign: 'center', color: color.text_routine_color, fontSize: 17, fontWeight: 'bold' },
  badge: { width: 72, height: 22, marginTop: 8, alignItems: 'center', justifyContent: 'center' },
  badgeText: { color: 'white', fontSize: 11, fontWeight: 'bold' },
  code: { width: 166, height: 166, marginVertical: 16 },
  lines: { alignSelf: 'stretch', gap: 8 },
  line: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  hint: { marginTop: 16, textAlign: 'center', color: 'white', fontSize: 13, fontWeight: 'bold' },
});
