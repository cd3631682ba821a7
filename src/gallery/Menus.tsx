/*
 * Puts a dropdown menu, a tab bar, a picker and two search fields on one page, where each reports
 * the user's choice in a toast. Only the picker's value is kept here, because it is handed back to
 * the picker as selectedValue; the other widgets get no current value from this screen.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SelectPicker } from '../components/forms/SelectPicker';
import { DropdownMenu } from '../components/lists/DropdownMenu';
import { SearchBar } from '../components/lists/SearchBar';
import { SearchHeader } from '../components/lists/SearchHeader';
import { TabSwitchBar } from '../components/lists/TabSwitchBar';
import { Styles } from '../components/Styles';
import { Toast } from '../platform/Toast';
import { Sample } from './Sample';

/**
 * The menu takes objects with a title, and onSelectMenu hands the chosen one back.
 */
const ranges = ['单据(半年)', '单据(一年)', '单据(自选时间)'].map(title => ({ title }));

export function Menus() {
  // Holds the text and not the position, so the two entries 车 are the same value here.
  const [unit, setUnit] = useState('吨');
  return (
    <View style={styles.page}>
      <DropdownMenu
        config={[{ selectedIndex: 0, data: ranges }]}
        showBadge
        onSelectMenu={(_, index, { title }) => Toast.show(`${index}：${title}`)}
      />
      <Sample name="TabSwitchBar">
        <TabSwitchBar
          tabs={['进行中', '已结束']}
          onChangeTab={index => Toast.show(`第 ${index + 1} 个标签`)}
        />
      </Sample>
      <Sample name="SelectPicker，两项文字相同" style={styles.row}>
        <SelectPicker
          title="请选择单位"
          selectItem={['吨', '立方米', '车', '车']}
          selectedValue={unit}
          confirmCall={(text, index) => {
            // The index is the only thing that tells equal texts apart: the first 车 reports item
            // 3, the second item 4.
            setUnit(text);
            Toast.show(`${text}（第 ${index + 1} 项）`);
          }}
        />
      </Sample>
      <Sample name="SearchBar" style={styles.flush}>
        <SearchBar search={text => Toast.show(`搜索：${text}`)} />
      </Sample>
      <Sample name="SearchHeader" style={styles.flush}>
        <SearchHeader placeholder="请输入车牌号" search={text => Toast.show(`搜索：${text}`)} />
      </Sample>
    </View>
  );
}

/**
 * The flush style takes away the vertical padding of Sample, so that the search fields fill their
 * box from edge to edge.
 */
const styles = Styles.create({
  page: { flex: 1, gap: 16 },
  row: { flexDirection: 'row', paddingLeft: 16 },
  flush: { paddingVertical: 0 },
});
