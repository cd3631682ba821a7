import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { Component } from 'react';
import {
  Image,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Images } from '../../model/Images';
import { Screen } from '../../platform/Screen';
import { Backdrop } from '../dialogs/Backdrop';
import { FadeModal } from '../dialogs/FadeModal';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { MessageButton } from './MessageButton';

interface Props<Entry extends { title: string }> {
  /** The menus from left to right. A menu without entries is not shown. */
  config: { selectedIndex: number; data: Entry[] }[];
  /** Whether there is an unread message. */
  showBadge: boolean;
  headerStyle?: StyleProp<ViewStyle>;
  /** May answer a promise, for example to let the user choose on another screen. The label changes after that. */
  onSelectMenu?: (menu: number, index: number, entry: Entry) => unknown;
}

interface State {
  /** The position of the open menu. */
  open?: number;
  /** The chosen entry of each menu. */
  chosen: Record<number, { title?: string; index: number }>;
}

/** The title bar of screens with filter menus. It also has the button for messages. */
export class DropdownMenu<Entry extends { title: string }> extends Component<Props<Entry>, State> {
  state: State = {
    chosen: {
      ...this.props.config.map(({ data, selectedIndex: index }) => ({ title: data[index]?.title, index })),
    },
  };

  close = () => this.setState({ open: undefined });

  async choose(menu: number, index: number) {
    const entry = this.props.config[menu].data[index];
    this.close();
    await this.props.onSelectMenu?.(menu, index, entry);
    this.setState(({ chosen }) => ({ chosen: { ...chosen, [menu]: { title: entry.title, index } } }));
  }

  render() {
    const { config, headerStyle, showBadge } = this.props;
    const { open, chosen } = this.state;
    return (
      <View style={[{ paddingTop: Screen.statusBarHeight }, styles.bar, headerStyle]}>
        <View style={styles.labels}>
          {config.map(
            ({ data }, menu) =>
              data.length > 0 && (
                <TouchableOpacity
                  // biome-ignore lint/suspicious/noArrayIndexKey: a menu has no id
                  key={menu}
                  accessibilityRole="button"
                  aria-expanded={menu === open}
                  style={styles.label}
                  onPress={() => this.setState({ open: menu })}
                >
                  <Text numberOfLines={1} style={styles.title}>
                    {chosen[menu]?.title ?? data[0].title}
                  </Text>
                  <Image
                    source={menu === open ? Images.icon_iconfont_up : Images.icon_iconfont_down}
                    style={styles.arrow}
                    resizeMode="contain"
                  />
                </TouchableOpacity>
              ),
          )}
        </View>
        <MessageButton showBadge={showBadge} />
        <FadeModal visible={open !== undefined} onRequestClose={this.close}>
          <Pressable style={StyleSheet.absoluteFill} tabIndex={-1} aria-hidden onPress={this.close} />
          <View style={[styles.below, { marginTop: Screen.statusBarHeight + px2dp(44) }]}>
            <Backdrop place="top" onPress={this.close}>
              <ScrollView style={styles.panel}>
                {open !== undefined &&
                  config[open].data.map(({ title }, index) => (
                    <Pressable
                      // biome-ignore lint/suspicious/noArrayIndexKey: an entry has no id
                      key={index}
                      accessibilityRole="menuitem"
                      style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
                      onPress={() => this.choose(open, index)}
                    >
                      <Text style={[styles.entryText, index === chosen[open]?.index && styles.chosen]}>
                        {title}
                      </Text>
                    </Pressable>
                  ))}
              </ScrollView>
            </Backdrop>
          </View>
        </FadeModal>
      </View>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  bar: { backgroundColor: 'white' },
  labels: { flexDirection: 'row', height: 44, paddingHorizontal: 40 },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { color: color.text_routine_color, fontSize: 17 },
  arrow: { width: 15, height: 10, marginLeft: 8 },
  below: { flex: 1 },
  panel: { flexGrow: 0, maxHeight: 400, backgroundColor: 'white' },
  entry: {
    height: 44,
    marginHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderColor: color.row_line,
  },
  pressed: { backgroundColor: color.bg_line_color },
  entryText: { color: color.text_routine_color, fontSize: 15 },
  chosen: { color: '#fb8c16', fontWeight: 'bold' },
});
