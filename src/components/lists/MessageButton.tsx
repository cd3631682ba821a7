import { Image, TouchableOpacity } from 'react-native';
import { AccountSession } from '../../model/AccountSession';
import { Images } from '../../model/Images';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { Router } from '../../platform/Router';
import { Screen } from '../../platform/Screen';
import { Toast } from '../../platform/Toast';
import { RedDot } from '../RedDot';
import { Styles } from '../Styles';

interface Props {
  showBadge: boolean;
  /** Called when the messages are closed. */
  refreshData?: () => void;
}

/** The button that opens the messages, at the top right of a main tab. */
export const MessageButton = ({ showBadge, refreshData }: Props) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={showBadge ? '消息，有未读' : '消息'}
    style={[styles.button, { top: Screen.statusBarHeight }]}
    onPress={() => openMessages(refreshData)}
  >
    <Image source={Images.icon_message} style={styles.icon} resizeMode="contain" />
    {showBadge && <RedDot style={styles.badge} />}
  </TouchableOpacity>
);

function openMessages(refreshData?: () => void) {
  if (GlobalDataUtils.getIsDriver()) Toast.fail('司机账号无法查看相关信息!');
  else if (AccountSession.isLogin) Router.push('MessageScene', { refreshData });
  else Router.push('LoginScreen', { showBack: true });
}

const styles = Styles.create({
  button: {
    position: 'absolute',
    right: 0,
    height: 44,
    paddingLeft: 14,
    paddingRight: 10,
    justifyContent: 'center',
  },
  icon: { width: 20, height: 20 },
  badge: { position: 'absolute', top: 12, right: 8 },
});
