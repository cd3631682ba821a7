import { Image, View } from 'react-native';
import { RoundMainButton } from '../../../components/buttons/RoundMainButton';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Router } from '../../../platform/Router';
import { PayImages } from '../PayImages';

const leave = () => Router.popTo('MainScreen');

/** Shown after a card was bound: the platform checks it first. */
export const CardExaminingPage = () => (
  <View style={styles.scene}>
    <NavigationBar onBack={leave} />
    <View style={styles.content}>
      <Image source={PayImages.wait_handle} style={styles.picture} />
      <Text style={styles.title}>审核中</Text>
      <Text style={styles.text}>已提交后台审核，预计需要两个工作日</Text>
      <Text style={styles.text}>请返回银行卡列表查看审核结果。</Text>
    </View>
    <RoundMainButton onClick={leave} />
  </View>
);

const { color } = ThemeColors;

const styles = Styles.create({
  scene: { flex: 1, backgroundColor: color.white_color },
  content: { alignItems: 'center', paddingTop: 64, paddingBottom: 48 },
  picture: { width: 64, height: 64, resizeMode: 'contain' },
  title: {
    marginTop: 16,
    marginBottom: 8,
    color: color.text_routine_color,
    fontSize: 17,
    fontWeight: 'bold',
  },
  text: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
});
