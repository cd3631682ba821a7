import { View } from 'react-native';
import type { DateChoice, DateType, ListDateInfo, TimeViewType } from './ListDateUtils';
import { ListTimePicker } from './ListTimePicker';
import { SearchInput } from './SearchInput';
import { StylesUtil } from './StylesUtil';

export interface ListBarProps {
  timeViewType?: TimeViewType;
  /** The date range at the start: `dateType` or `inputDate`. */
  dateType?: DateType;
  inputDate?: DateChoice;
  isShowSearch?: boolean;
  changeText?: (text: string) => void;
  placeholder?: string;
}

interface Props extends Omit<ListBarProps, 'dateType' | 'inputDate'> {
  range: ListDateInfo;
  search: (text: string) => void;
  /** A new value replaces the search field by an empty one. */
  searchKey: number;
  onRange: (range: ListDateInfo) => void;
}

/** The bar above a list with its date range, its search field, or both. */
export function ListBar({
  timeViewType = '空视图',
  range,
  onRange,
  isShowSearch,
  searchKey,
  ...search
}: Props) {
  const hasDate = timeViewType !== '空视图';
  if (!hasDate && !isShowSearch) return null;
  return (
    <View style={styles.bar}>
      {hasDate && (
        <ListTimePicker
          timeViewType={timeViewType}
          inputDate={range}
          containerStyle={isShowSearch && timeViewType === '按天视图' ? styles.plain : styles.start}
          dataCallBack={onRange}
        />
      )}
      {isShowSearch && (
        <SearchInput key={searchKey} {...search} containerStyle={[styles.end, !hasDate && styles.start]} />
      )}
    </View>
  );
}

const styles = StylesUtil.create({
  // Beside the search field, the date range has no background.
  plain: { paddingLeft: 6, paddingRight: 0, backgroundColor: 'transparent' },
  start: { marginLeft: 6 },
  end: { marginRight: 6 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 45,
    paddingHorizontal: 10,
    borderTopWidth: 1,
    borderColor: '#f5f5f5',
    backgroundColor: 'white',
  },
});
