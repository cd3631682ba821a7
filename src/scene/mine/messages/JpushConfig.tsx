import { useEffect, useState } from 'react';
import { Switch, View } from 'react-native';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { StorageKeys } from '../../../model/storage/StorageKeys';
import { StorageUtil } from '../../../model/storage/StorageUtil';
import { Push } from '../../../platform/Push';

const { color } = ThemeColors;

/** Only the browser uses this colour. Without it, the switch would be green there. */
const whiteThumb = { activeThumbColor: color.white_color };

/** Switches push messages on and off. The choice is stored on the phone. */
export function JpushConfig() {
  const [isOn, setIsOn] = useState(true);

  useEffect(() => {
    StorageUtil.getStringData(StorageKeys.JPUSH_STATE_KEY).then(state => setIsOn(!state || state === 'open'));
  }, []);

  const change = (on: boolean) => {
    if (on) Push.resume();
    else Push.stop();
    StorageUtil.saveStringData(StorageKeys.JPUSH_STATE_KEY, on ? 'open' : 'close');
    setIsOn(on);
  };

  return (
    <View>
      <NavigationBar title="推送设置" />
      <View style={styles.row}>
        <Text style={styles.label}>初始化sdk推送</Text>
        <Switch
          {...whiteThumb}
          accessibilityLabel="初始化sdk推送"
          value={isOn}
          trackColor={{ false: '#DCDCDC', true: color.main_color }}
          onValueChange={change}
        />
      </View>
    </View>
  );
}

const styles = Styles.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 47,
    paddingHorizontal: 16,
    backgroundColor: color.white_color,
  },
  label: { fontSize: 15, color: color.text_routine_color },
});
