import { Image, View } from 'react-native';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { StartupImages } from './StartupImages';

export function UpdateProgressBar({ progress }: { progress: number }) {
  const percent = Math.floor(progress);
  return (
    <View style={styles.track} role="progressbar" aria-label="下载进度" aria-valuenow={percent}>
      <View style={[styles.fill, { width: `${progress}%` }]}>
        <Text style={styles.label} numberOfLines={1}>
          {percent}%
        </Text>
      </View>
      <Image source={StartupImages.update_progress} style={styles.marker} />
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  track: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 14,
    marginHorizontal: 28,
    borderRadius: 7,
    backgroundColor: '#FFEECC',
  },
  fill: {
    flexShrink: 1,
    minWidth: 34,
    height: 14,
    borderRadius: 7,
    alignItems: 'flex-end',
    justifyContent: 'center',
    backgroundColor: '#FFBC36',
  },
  label: { marginRight: 5, fontSize: 11, lineHeight: 14, fontWeight: 'bold', color: color.white_color },
  marker: { width: 15, height: 10 },
});
