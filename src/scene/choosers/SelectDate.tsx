import dayjs from 'dayjs';
import { openDateWheel } from 'qmt-app-basic-module/src/dateWheel';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useState } from 'react';
import { View } from 'react-native';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

interface Props {
  /** "YYYY-MM-DD". */
  startTime: string;
  endTime: string;
  callBack: (range: { startTime: string; endTime: string }) => void;
}

export function SelectDate({ callBack, ...range }: Props) {
  const [startTime, setStartTime] = useState(range.startTime);
  const [endTime, setEndTime] = useState(range.endTime);

  const finish = () => {
    if (dayjs(endTime).isBefore(startTime, 'day')) return Toast.show('结束时间不能小于开始时间');
    Router.close('SelectDate');
    callBack({ startTime, endTime });
  };

  return (
    <>
      <NavigationBar title="时间选择" rightTitle="完成" onRight={finish} />
      <View style={styles.band}>
        <Text style={styles.chip}>选择日期</Text>
      </View>
      <View style={styles.range}>
        <DayField title="开始时间" day={startTime} onChange={setStartTime} />
        <Text style={styles.to}>至</Text>
        <DayField title="结束时间" day={endTime} onChange={setEndTime} />
      </View>
    </>
  );
}

function DayField({ title, day, onChange }: { title: string; day: string; onChange: (day: string) => void }) {
  const choose = () =>
    openDateWheel({
      title,
      timeType: 'd',
      selected: day ? day.split('-').map(Number) : undefined,
      onConfirm: time => {
        const chosen = dayjs(time.join('-'), 'YYYY-M-D');
        if (chosen.isAfter(dayjs(), 'day')) return Toast.show('选择时间不能超过当前时间');
        onChange(chosen.format('YYYY-MM-DD'));
      },
    });
  return (
    <OnceTouch accessibilityLabel={`${title} ${day}`} style={styles.field} onPress={choose}>
      <Text style={styles.day}>{day || `请选择${title}`}</Text>
    </OnceTouch>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  band: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: 'white' },
  chip: {
    alignSelf: 'flex-start',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderRadius: 14,
    color: color.text_second_auxiliary_color,
    fontSize: 12,
    backgroundColor: color.bg_line_color,
  },
  range: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingBottom: 16,
    backgroundColor: 'white',
  },
  field: {
    flex: 1,
    height: 47,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderColor: color.main_color,
  },
  day: { color: color.main_color, fontSize: 15, fontWeight: 'bold' },
  to: { marginHorizontal: 16, color: color.text_routine_color, fontSize: 13 },
});
