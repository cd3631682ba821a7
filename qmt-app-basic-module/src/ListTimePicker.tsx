import { Image, type StyleProp, View, type ViewStyle } from 'react-native';
import { BasicModuleImages } from './BasicModuleImages';
import { daysInMonth, openDateWheel } from './dateWheel';
import type { ListDateInfo, TimeViewType } from './ListDateUtils';
import { OnceTouch } from './OnceTouch';
import { SceneRouter } from './SceneRouter';
import { StylesUtil } from './StylesUtil';
import { Text } from './Text';

interface Props {
  timeViewType: TimeViewType;
  inputDate: ListDateInfo;
  containerStyle?: StyleProp<ViewStyle>;
  dataCallBack: (range: ListDateInfo) => void;
}

/** Shows the date range of a list. A touch opens the choice of two days or of a month. */
export function ListTimePicker({ timeViewType, inputDate, containerStyle, dataCallBack }: Props) {
  if (timeViewType === '空视图') return null;
  const { startTime, endTime, monthDate = '' } = inputDate;
  const byMonth = timeViewType === '按月视图';

  const chooseDays = () => SceneRouter.push('SelectDate', { startTime, endTime, callBack: dataCallBack });
  const chooseMonth = () =>
    openDateWheel({
      title: '选择时间',
      timeType: 'm',
      selected: monthDate.split('-').map(Number),
      onConfirm: ([year, month]) => {
        const chosen = `${year}-${month}`;
        const endTime = `${chosen}-${daysInMonth(year, month)}`;
        dataCallBack({ startTime: `${chosen}-1`, endTime, monthDate: chosen });
      },
    });

  return (
    <OnceTouch style={styles.reach} onPress={byMonth ? chooseMonth : chooseDays}>
      <View style={[styles.chip, containerStyle]}>
        <Text style={styles.text}>{byMonth ? monthDate : `${startTime} 至 ${endTime}`}</Text>
        <Image source={BasicModuleImages.switch_icon} style={styles.icon} resizeMode="contain" />
      </View>
    </OnceTouch>
  );
}

const styles = StylesUtil.create({
  reach: { minHeight: 44, justifyContent: 'center' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 25,
    paddingHorizontal: 12,
    borderRadius: 20,
    backgroundColor: '#F3F3F3',
  },
  text: { color: '#666666', fontSize: 11, lineHeight: 16 },
  icon: { width: 10, height: 8, marginLeft: 5 },
});
