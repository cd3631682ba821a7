import { runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { DialogButton } from '../../components/dialogs/DialogButton';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { AuthStore } from '../../store/auth/AuthStore';
import { CertificateReminderTime } from '../../store/auth/CertificateReminderTime';
import { StartupDialog } from './StartupDialog';

function close() {
  runInAction(() => {
    AuthStore.isCertificateReturn = false;
  });
  CertificateReminderTime.saveCertificatesReturnLocalTime();
}

function openDetails() {
  AuthStore.checkStatusAndPush();
  close();
}

/** Lists the enterprise's expired certificates. */
export const CertificateExpiryModal = observer(() => {
  const { enterpriseDetail, cardTips } = AuthStore.authData ?? {};
  return (
    <StartupDialog>
      <View style={styles.card}>
        <Text style={styles.title}>证照过期提醒</Text>
        <Text style={styles.text}>
          {enterpriseDetail?.legalpersonName}您好，您的
          <Text style={styles.expired}>{cardTips}已过期</Text>，请尽快更新相关证照信息。
        </Text>
        <Text style={styles.text}>不更新已过期的证照，将可能影响后续接单，（已接受的订单不受影响）。</Text>
        <View style={styles.buttons}>
          <DialogButton text="知道了" style={styles.know} onPress={close} />
          <View style={styles.divider} />
          <DialogButton text="查看详情" onPress={openDetails} />
        </View>
      </View>
    </StartupDialog>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  card: {
    width: 300,
    paddingTop: 20,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: color.white_color,
  },
  title: {
    marginBottom: 12,
    textAlign: 'center',
    fontSize: 16,
    fontWeight: 'bold',
    color: color.text_routine_color,
  },
  text: {
    marginBottom: 10,
    marginHorizontal: 20,
    fontSize: 13,
    lineHeight: 21,
    color: color.text_second_auxiliary_color,
  },
  expired: { color: '#F5222D' },
  buttons: { flexDirection: 'row', marginTop: 8, borderTopWidth: 1, borderColor: color.bg_line_color },
  divider: { width: 1, backgroundColor: color.bg_line_color },
  know: { color: '#8d8d8d' },
});
