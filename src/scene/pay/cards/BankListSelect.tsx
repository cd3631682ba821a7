import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { useRef } from 'react';
import { SectionList, TouchableOpacity, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Router } from '../../../platform/Router';
import { Screen } from '../../../platform/Screen';
import { type Bank, bankIndex } from './bankIndex';

const HEADER = 37.5;
const ROW = 50;

/** The position of each row, so that a press on a letter can scroll there. The 0 is the end of a section. */
const layouts: { length: number; offset: number; index: number }[] = [];
let offset = 0;
for (const height of bankIndex.flatMap(({ data }) => [HEADER, ...data.map(() => ROW), 0])) {
  const length = px2dp(height);
  layouts.push({ length, offset, index: layouts.length });
  offset += length;
}

/** All banks, sorted by their first letter. */
export function BankListSelect({ listener }: { listener?: (bank: Bank) => void }) {
  const list = useRef<SectionList<Bank, (typeof bankIndex)[number]>>(null);

  const selectBank = (bank: Bank) => {
    if (Router.currentScene !== 'BankListSelect') return;
    listener?.(bank);
    Router.pop();
  };
  return (
    <View style={[styles.scene, { paddingTop: Screen.statusBarHeight }]}>
      <SectionList
        ref={list}
        sections={bankIndex}
        keyExtractor={({ BankNo }) => BankNo}
        getItemLayout={(_, index) => layouts[index]}
        stickySectionHeadersEnabled
        renderSectionHeader={({ section }) => (
          <View style={styles.header}>
            <Text style={styles.headerText}>{section.sortLetters}</Text>
          </View>
        )}
        renderItem={({ item }) => (
          <TouchableOpacity accessibilityRole="button" style={styles.row} onPress={() => selectBank(item)}>
            <Text numberOfLines={1} style={styles.name}>
              {item.name}
            </Text>
          </TouchableOpacity>
        )}
      />
      <View style={[styles.letters, { top: Screen.statusBarHeight + px2dp(HEADER) }]}>
        {bankIndex.map(({ sortLetters }, sectionIndex) => (
          <TouchableOpacity
            key={sortLetters}
            accessibilityRole="button"
            accessibilityLabel={`${sortLetters}开头的银行`}
            style={styles.letter}
            onPress={() => list.current?.scrollToLocation({ sectionIndex, itemIndex: 0, animated: false })}
          >
            <Text style={styles.letterText}>{sortLetters}</Text>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  scene: { flex: 1, backgroundColor: color.white_color },
  header: {
    height: HEADER,
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: color.bg_line_color,
  },
  headerText: { color: color.text_second_auxiliary_color, fontSize: 22.5 },
  row: { height: ROW, justifyContent: 'center', paddingLeft: 16, paddingRight: 60 },
  name: { color: color.text_routine_color, fontSize: 15 },
  // On a low screen, the letters move closer together.
  letters: { position: 'absolute', right: 0, bottom: 0, pointerEvents: 'box-none' },
  letter: { width: 44, height: 31.25, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  letterText: { color: color.main_color, fontSize: 18.75, fontWeight: 'bold' },
});
