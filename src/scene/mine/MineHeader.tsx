import { observer } from 'mobx-react';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { Image, View } from 'react-native';
import { choosePicture } from '../../components/pictures/choosePicture';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { AuditState } from '../../enums/AuthEnums';
import { AccountSession } from '../../model/AccountSession';
import { Images } from '../../model/Images';
import { Screen } from '../../platform/Screen';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../../store/account/LoginStore';
import { AuthStore } from '../../store/auth/AuthStore';
import { mayContinue } from '../../store/auth/mayContinue';
import { MineImages } from './MineImages';
import { MineTiles } from './MineTiles';

/** The two lines of text below the user's picture. */
function headerData() {
  const { isConnected } = NetWorkStore;
  const { carrierState, shipperState, orgName, personName, accountName } = LoginStore.userInfo;
  if (!accountName && AccountSession.isLogin) {
    if (!LoginStore.isSettled) return { company: ' ', name: ' ' };
    return { company: '您的资料尚未加载完成', name: isConnected ? '正在重试，请稍候' : '请检查您的网络设置' };
  }
  if (!accountName) return { company: '请登录/注册', name: '登录享受更多功能' };
  const isAudited = carrierState === AuditState.Audited || shipperState === AuditState.Audited;
  return {
    company: isAudited ? orgName : '当前企业未认证',
    name: [isAudited && personName, accountName].filter(Boolean).join(' | '),
  };
}

async function changePicture() {
  if (!(await mayContinue())) return;
  const picture = await choosePicture(
    { square: 400, quality: 0.6 },
    { album: '从相册选择', camera: '拍照上传' },
  ).catch(() => Toast.fail('请检查相机或相册使用权限!'));
  if (picture) LoginStore.uploadHead(picture.uri, picture.fileName);
}

export const MineHeader = observer(({ accountCallBack }: { accountCallBack: () => void }) => {
  const { company, name } = headerData();
  const { getHeadUrl, userInfo } = LoginStore;
  const isLoggedIn = AccountSession.isLogin;

  return (
    <View style={{ paddingTop: Screen.statusBarHeight }}>
      <Image source={MineImages.bg} style={styles.background} />
      <View style={styles.card}>
        <OnceTouch style={styles.ring} accessibilityLabel="头像" onPress={changePicture}>
          <Image source={getHeadUrl ? { uri: getHeadUrl } : Images.icon_my_defautp} style={styles.picture} />
        </OnceTouch>
        {AuthStore.isShiper && (
          <View style={styles.score}>
            <Text style={styles.scoreText}>信誉分：{userInfo.score}</Text>
          </View>
        )}
        <OnceTouch
          disable={isLoggedIn}
          accessibilityRole={isLoggedIn ? 'text' : 'button'}
          style={AuthStore.isShiper ? styles.belowScore : styles.belowPicture}
          onPress={() => mayContinue()}
        >
          <Text style={styles.company}>{company}</Text>
          <Text style={styles.name}>{name}</Text>
        </OnceTouch>
        {AuthStore.isSettled && <MineTiles openWallet={accountCallBack} />}
      </View>
    </View>
  );
});

const CARD_TOP = 110;
const BACKGROUND = 210;
const PICTURE = 60;
const RING = 3;

const { color } = ThemeColors;

const styles = Styles.create({
  background: {
    position: 'absolute',
    width: '100%',
    height: -(px2dp(BACKGROUND) + Screen.statusBarHeight),
    resizeMode: 'cover',
  },
  card: {
    alignItems: 'center',
    marginTop: CARD_TOP,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingBottom: 16,
    backgroundColor: color.white_color,
    borderRadius: 8,
  },
  ring: {
    position: 'absolute',
    top: -(PICTURE / 2 + RING),
    padding: RING,
    backgroundColor: color.white_color,
    borderRadius: PICTURE,
  },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  score: {
    marginTop: 25,
    paddingHorizontal: 10,
    paddingVertical: 3,
    backgroundColor: '#4A4A4A',
    borderRadius: 10,
  },
  scoreText: { color: color.white_color, fontSize: 12 },
  // Not on the text: on phones, the space above it would take the touches of the picture.
  belowPicture: { marginTop: 50 },
  belowScore: { marginTop: 25 },
  company: { textAlign: 'center', color: color.text_routine_color, fontSize: 17 },
  name: { marginTop: 6, textAlign: 'center', color: color.text_four_auxiliary_color, fontSize: 13 },
});
