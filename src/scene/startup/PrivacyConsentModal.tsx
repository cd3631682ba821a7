import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { ScrollView, View } from 'react-native';
import { DialogButton } from '../../components/dialogs/DialogButton';
import { Styles } from '../../components/Styles';
import { TestIds } from '../../components/TestIds';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { HelpCenterEnum } from '../../enums/AuthEnums';
import { exitApp } from '../../platform/AppExit';
import { Router } from '../../platform/Router';
import { Screen } from '../../platform/Screen';
import { AgreementConsentStore } from '../../store/account/AgreementConsentStore';
import { StartupDialog } from './StartupDialog';

const consent = Screen.isIOS ? '知道了' : '同意';

/** These permissions must be the same as in the phones' manifests, see `app.config.ts`. */
const paragraphs = [
  `感谢您使用本应用！我们通过《隐私政策》和《用户协议》向您说明我们提供的服务，以及我们如何收集和处理您的个人信息。您点击${consent}按钮，即表示您已阅读并接受上述文件及以下条款，包括但不限于：`,
  '1. 通讯录权限：用于发布货源时直接选取联系人，无需手动输入。',
  '2. 相机权限：用于拍摄证件、磅单、银行卡和头像。',
  '3. 相册权限：用于上传照片，以便完成用户认证、签收和客服咨询，以及保存订单二维码。',
  '4. 存储权限：用于使用或保存图片和文件。',
  '5. 通知权限：用于向您发送运单提醒和其他消息。',
  ...(Screen.isIOS ? ['6. 麦克风权限：用于在银行的网页中录制视频。'] : []),
  '在您同意后，我们将初始化集成的SDK，SDK会收集您的MAC地址和已安装应用列表，用于统计分析和风险控制。您可以在“我的-设置-隐私政策”中再次查看隐私政策。您的同意不会直接开启以上任何权限：在您使用相应功能之前，我们会逐项征求您的许可，您也可以随时在手机设置中管理这些权限。',
];

/** Hides this dialog while the user reads the agreement. */
function openAgreement(TypeId: HelpCenterEnum) {
  const { setAgreementShowStatus } = AgreementConsentStore;
  const here = Router.here();
  Router.push('ComAgreement', { TypeId });
  setAgreementShowStatus(false);
  here.lead(() => setAgreementShowStatus(true));
}

function agree() {
  AgreementConsentStore.setAgreementShowStatus(false);
  AgreementConsentStore.handleClickKnow();
}

/** Asks for the user's consent. Push, WeChat and crash reports start only after it. */
export function PrivacyConsentModal() {
  return (
    <StartupDialog>
      <View style={styles.card}>
        <Text style={styles.title}>个人信息保护指引</Text>
        <ScrollView style={styles.content}>
          {paragraphs.map(paragraph => (
            <Text key={paragraph} style={styles.text}>
              {paragraph}
            </Text>
          ))}
          <View style={styles.links}>
            <Text style={styles.text}>你可以查看完整版</Text>
            <OnceTouch accessibilityRole="link" onPress={() => openAgreement(HelpCenterEnum.PrivacyProtocol)}>
              <Text style={[styles.text, styles.link]}>隐私政策</Text>
            </OnceTouch>
            <Text style={styles.text}> 和 </Text>
            <OnceTouch
              accessibilityRole="link"
              onPress={() => openAgreement(HelpCenterEnum.RegistrationAgreement)}
            >
              <Text style={[styles.text, styles.link]}>用户协议</Text>
            </OnceTouch>
          </View>
        </ScrollView>
        <View style={styles.buttons}>
          {!Screen.isIOS && (
            <>
              <DialogButton text="拒绝" onPress={exitApp} />
              <View style={styles.divider} />
            </>
          )}
          <DialogButton text={consent} testID={TestIds.TestModal.privacyButton} onPress={agree} />
        </View>
      </View>
    </StartupDialog>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  card: { width: 257, height: 350, borderRadius: 10, overflow: 'hidden', backgroundColor: color.white_color },
  title: {
    marginTop: 26,
    marginBottom: 20,
    textAlign: 'center',
    fontSize: 16,
    fontWeight: 'bold',
    color: color.text_routine_color,
  },
  content: { flexGrow: 0, height: 210, paddingHorizontal: 18 },
  text: { marginBottom: 4, fontSize: 12, lineHeight: 19, color: color.text_second_auxiliary_color },
  links: { flexDirection: 'row', flexWrap: 'wrap' },
  link: { color: color.main_color, fontWeight: 'bold' },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 43,
    marginTop: 'auto',
    borderTopWidth: 1,
    borderColor: color.bg_line_color,
  },
  divider: { alignSelf: 'stretch', width: 1, backgroundColor: color.bg_line_color },
});
