import dayjs from 'dayjs';
import { Component } from 'react';
import { Image, TouchableOpacity, View } from 'react-native';
import { BasicModuleImages } from './BasicModuleImages';
import { type DateWheel, openDateWheel, type TimeType } from './dateWheel';
import { OnceTouch } from './OnceTouch';
import { StylesUtil } from './StylesUtil';
import { Text } from './Text';

/** A function is called when the wheel opens, for a limit such as "now". */
type Limit = number[] | (() => number[]);

export interface PickerTimeProps {
  /** "date" offers a day and reports it as "2024年-5月-17日"; "comTime" offers one to six columns. */
  rowType: string;
  select?: string | (string | number)[];
  placeholder?: string;
  label?: string;
  editable?: boolean;
  /** Shows a button that clears the value. */
  endView?: boolean;
  isHiddenContent?: boolean;
  showLongTerm?: boolean;
  /** "date": offers this year and so many later ones. Without it, the last 200 years. */
  futureTime?: number;
  timeType?: TimeType;
  /** The earliest and the latest time to choose. */
  startTime?: Limit;
  endTime?: Limit;
  /** "comTime": the number of years after the first one. */
  length?: number;
  /** "comTime": the format of the reported text, such as "YY-MM-DD HH:mm:SS". Without it, numbers are reported. */
  format?: string;
  onChange?: (value: string | number[]) => void;
  testID?: string;
}

const TOKENS = ['YY', 'MM', 'DD', 'HH', 'mm', 'SS'];

const inHundredYears = () => {
  const day = dayjs().add(100, 'year');
  return [day.year(), day.month() + 1, day.date()];
};

const timeOf = (limit?: Limit) => (typeof limit === 'function' ? limit() : limit);

/** The first and the last year of the wheel, if the props set them. */
function yearsOf(
  { rowType, futureTime, length }: PickerTimeProps,
  start?: number,
  end?: number,
): DateWheel['years'] {
  const thisYear = new Date().getFullYear();
  if (rowType === 'date') return futureTime ? [thisYear, thisYear + futureTime] : [thisYear - 200, thisYear];
  if (start === undefined) return end && length ? [end - length, end] : undefined;
  if (end && !length) return [start, Math.max(start, end)];
  return [start, Math.max(start + (length ?? 50), thisYear)];
}

/** A field for a date or a time, chosen on a wheel. */
export class PickerTime extends Component<PickerTimeProps> {
  private closeWheel = () => {};
  /** The date before 长期 was ticked. */
  private earlier = '';

  componentWillUnmount() {
    this.closeWheel();
  }

  /** Opens the wheel. */
  pickerType = () => {
    const { rowType, select, label = '选择时间', timeType = 'd' } = this.props;
    const startTime = timeOf(this.props.startTime);
    const endTime = timeOf(this.props.endTime);
    const wheel = {
      years: yearsOf(this.props, startTime?.[0], endTime?.[0]),
      onLongTerm: this.props.showLongTerm ? this.setLongTerm : undefined,
      onConfirm: this.report,
    };
    if (rowType === 'date') this.closeWheel = openDateWheel({ ...wheel, title: '日期选择', timeType: 'd' });
    if (rowType === 'comTime') {
      const selected = select?.length ? (this.text.match(/\d+/g) ?? []).map(Number) : undefined;
      this.closeWheel = openDateWheel({ ...wheel, title: label, timeType, selected, startTime, endTime });
    }
  };

  focus = () => this.pickerType();

  private report = (time: number[]) => {
    const { rowType, format, onChange } = this.props;
    if (rowType === 'date') return onChange?.(`${time[0]}年-${time[1]}月-${time[2]}日`);
    if (!format) return onChange?.(time);
    const text = time.reduce(
      (filled, value, i) => filled.replace(TOKENS[i], String(value).padStart(2, '0')),
      format,
    );
    onChange?.(text);
  };

  private get isLongTerm() {
    return new RegExp(inHundredYears().join('.*')).test(this.text);
  }

  private setLongTerm = () => {
    if (this.isLongTerm) return;
    this.earlier = this.text;
    this.report(inHundredYears());
  };

  private toggleLongTerm = () => {
    if (this.isLongTerm) this.props.onChange?.(this.earlier);
    else this.setLongTerm();
  };

  private get text() {
    const { select = '' } = this.props;
    return typeof select === 'string' ? select : select.join('-');
  }

  render() {
    const {
      label,
      placeholder = '',
      editable = true,
      endView,
      isHiddenContent,
      showLongTerm,
      onChange,
    } = this.props;
    const { text } = this;
    const shown = text || placeholder;
    return (
      <View style={styles.row}>
        <OnceTouch
          accessibilityLabel={label && `${label} ${shown}`}
          activeOpacity={0.7}
          disable={!editable}
          style={styles.value}
          testID={this.props.testID}
          onPress={this.pickerType}
        >
          <Text style={[styles.text, !text && styles.placeholder, isHiddenContent && styles.hidden]}>
            {shown}
          </Text>
          {editable && !showLongTerm && <Arrow />}
        </OnceTouch>
        {showLongTerm && editable && (
          <TouchableOpacity
            accessibilityRole="checkbox"
            aria-checked={this.isLongTerm}
            style={styles.longTerm}
            onPress={this.toggleLongTerm}
          >
            <Image
              source={this.isLongTerm ? BasicModuleImages.check_selected : BasicModuleImages.check_normal}
              style={styles.tick}
            />
            <Text style={styles.longTermText}>长期</Text>
          </TouchableOpacity>
        )}
        {showLongTerm && editable && <Arrow />}
        {endView && text !== '' && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel="清除"
            hitSlop={16}
            style={styles.clear}
            onPress={() => onChange?.('')}
          >
            <Image source={BasicModuleImages.icon_clear_new} style={styles.clearIcon} />
          </TouchableOpacity>
        )}
      </View>
    );
  }
}

const Arrow = () => (
  <Image source={BasicModuleImages.right_arrow} style={styles.arrow} resizeMode="contain" />
);

const styles = StylesUtil.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 46 },
  value: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  text: { flex: 1, color: '#333', fontSize: 13, lineHeight: 20 },
  placeholder: { color: '#ccc' },
  hidden: { color: 'white' },
  arrow: { width: 7, height: 10, marginLeft: 10, marginRight: 16 },
  longTerm: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', paddingLeft: 10 },
  tick: { width: 24, height: 24, marginRight: 2 },
  longTermText: { color: 'red', fontSize: 13, lineHeight: 20 },
  clear: { borderLeftWidth: 1, borderColor: '#f5f5f5' },
  clearIcon: { width: 17, height: 17, marginHorizontal: 16 },
});
