import { Image, View } from 'react-native';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { GetAppInfoUtils } from '../../model/settings/GetAppInfoUtils';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';
import { BuildConfig } from '../../platform/BuildConfig';
import { MineImages } from './MineImages';

export function AboutScene() {
  const rows = [
    { label: '微信公众号', value: GetAppInfoUtils.getWeixin() },
    { label: '公司邮箱', value: GetAppInfoUtils.getCompanyEmail() },
    { label: '公司地址', value: GetAppInfoUtils.getCompanyAddress() },
  ].filter(row => row.value);
  return (
    <View style={styles.scene}>
      <NavigationBar title="关于我们" />
      <View style={styles.app}>
        <Image source={MineImages.about_me_logo} style={styles.logo} />
        <Text style={styles.version}>APP版本号:{BuildConfig.currentVersion}</Text>
        <Text style={styles.version}>系统版本号:{SysConfigUtils.getSysVersion()}</Text>
      </View>
      {rows.map(({ label, value }) => (
        <View key={label} style={styles.row}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.value}>{value}</Text>
        </View>
      ))}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  scene: { flex: 1, backgroundColor: color.white_color },
  app: { alignItems: 'center', paddingVertical: 32 },
  logo: { width: 50, height: 50, marginBottom: 12 },
  version: { marginTop: 4, color: color.text_second_auxiliary_color, fontSize: 13 },
  row: {
    flexDirection: 'row',
    minHeight: 40,
    marginHorizontal: 16,
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: color.bg_line_color,
  },
  label: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  value: {
    flex: 1,
    marginLeft: 20,
    textAlign: 'right',
    color: color.text_routine_color,
    fontSize: 13,
    lineHeight: 20,
  },
});
