import { WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { Component } from 'react';
import { Image, TouchableOpacity } from 'react-native';
import { Images } from '../../model/Images';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  title?: string;
  selectItem?: string[];
  selectedValue?: string;
  confirmCall?: (item: string, index: number) => void;
}

/** A value inside a line of text. A touch opens a wheel with one column. */
export class SelectPicker extends Component<Props> {
  private close = () => {};
  private chosen = -1;

  componentWillUnmount() {
    this.close();
  }

  show = () => {
    const { title = '', selectItem = [], selectedValue = '', confirmCall } = this.props;
    // Two texts may be equal, so remember the position of the last choice.
    const isChosen = selectItem[this.chosen] === selectedValue;
    this.close = WheelPicker.open({
      title,
      columns: () => [selectItem],
      selected: [isChosen ? this.chosen : selectItem.indexOf(selectedValue)],
      onConfirm: ([index]) => {
        if (!(index in selectItem)) return;
        this.chosen = index;
        confirmCall?.(selectItem[index], index);
      },
    });
  };

  render() {
    const { title, selectedValue } = this.props;
    return (
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={selectedValue || title}
        style={styles.field}
        onPress={this.show}
      >
        <Text style={styles.value}>{selectedValue}</Text>
        <Image source={Images.icon_iconfont_up} style={styles.arrow} resizeMode="contain" />
      </TouchableOpacity>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  field: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', minHeight: 44 },
  value: { color: color.text_four_auxiliary_color, fontSize: 15 },
  arrow: { width: 18, height: 18, marginLeft: 5, marginRight: 15 },
});
