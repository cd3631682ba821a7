import { Image, View } from 'react-native';
import { AuthApi } from '../../../api/AuthApi';
import { SubmitButton } from '../../../components/buttons/SubmitButton';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Images } from '../../../model/Images';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { LoginStore } from '../../../store/account/LoginStore';
import { mayContinue } from '../../../store/auth/mayContinue';

export class DeleteAccount extends BaseScreen {
  private submit = () => ({
    requestPromise: () => AuthApi.getAccountService().cancellAccountStatus(),
    dealResponse: () => {
      // Not in `leadOn`: the session must end even if the user has opened another screen.
      LoginStore.cleanUserInfo();
      Router.reset('LoginScreen');
      Toast.show('账号禁用成功');
    },
  });

  renderView() {
    return (
      <View>
        <NavigationBar title="禁用账号" />
        <Image source={Images.warning} style={styles.warning} />
        <Text style={styles.heading}>禁用账号</Text>
        <View style={styles.card}>
          <Text style={styles.caption}>
            <Text style={styles.star}>*</Text>禁用提醒
          </Text>
          <Text style={styles.line}>1.禁用后将不能再次登录此账号</Text>
          <Text style={styles.line}>2.此账户的财产将被冻结</Text>
        </View>
        <SubmitButton
          input={() => LoginStore.userInfo.accountId}
          isCanRequest={() => mayContinue({ uncertified: '未认证账号，不能禁用' })}
          action={this.submit}
        />
      </View>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  warning: { width: 56, height: 56, marginTop: 40, alignSelf: 'center' },
  heading: {
    marginTop: 16,
    marginBottom: 24,
    textAlign: 'center',
    color: color.text_routine_color,
    fontSize: 17,
    fontWeight: 'bold',
  },
  card: {
    marginHorizontal: 16,
    marginBottom: 40,
    padding: 16,
    backgroundColor: color.white_color,
    borderRadius: 5,
  },
  caption: { color: color.text_four_auxiliary_color, fontSize: 13 },
  star: { color: '#FF4341' },
  line: { marginTop: 10, color: color.text_routine_color, fontSize: 13 },
});
