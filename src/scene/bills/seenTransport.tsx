import { compareStructural } from 'mobx';
import { View } from 'react-native';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import type { Seen } from '../../model/actions/Seen';
import type { RecordedLine } from '../../store/bills/TransportInfo';

export const CORRECTED = '回单信息已变更，是否按以下信息确认？';

interface Recorded {
  lines: RecordedLine[];
  /** Takes over what others have corrected. */
  renew: () => Promise<void>;
}

/**
 * For the buttons that answer what was recorded on the way: driver, carrier and shipper can all correct it until the
 * answer is sent. The question shows each correction beside what stood there before. A refusal `mayBeBlind`: it is sent
 * also where nothing can be read.
 */
export function seenTransport(recorded: Recorded, title: string, mayBeBlind = false): Seen<RecordedLine[]> {
  let before: RecordedLine[] = [];
  return {
    // Looked at only now that it is sent: a picture may still have been on its way when the button was pressed.
    get record() {
      before = recorded.lines;
      return before;
    },
    async read() {
      await recorded.renew().catch(reason => {
        if (!mayBeBlind) throw reason;
      });
      return recorded.lines;
    },
    differs: now => ({ hideTitle: false, title, content: <Lines now={now} before={before} /> }),
  };
}

const Lines = ({ now, before }: { now: RecordedLine[]; before: RecordedLine[] }) => (
  <View style={styles.lines}>
    {now.map((line, at) => {
      const { name, facts } = line;
      const isCorrected = !compareStructural(line, before[at]);
      if (!facts.length && !isCorrected) return null;
      const gone = before[at].facts.filter(fact => !facts.includes(fact));
      return (
        <View key={name} style={styles.line}>
          <Text style={styles.name}>{name}</Text>
          <View style={styles.facts}>
            <Text style={[styles.text, isCorrected && styles.corrected]}>{facts.join('，') || '无'}</Text>
            {isCorrected && (
              <Text style={styles.gone}>{gone.length ? `原为：${gone.join('，')}` : '已更新'}</Text>
            )}
          </View>
        </View>
      );
    })}
  </View>
);

const { color } = ThemeColors;

const styles = Styles.create({
  lines: { width: '100%', gap: 8 },
  line: { flexDirection: 'row' },
  name: { width: 60, color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  facts: { flex: 1 },
  text: { color: color.text_routine_color, fontSize: 13, lineHeight: 20 },
  corrected: { fontWeight: 'bold' },
  gone: { color: color.card_color_unit, fontSize: 11, lineHeight: 16 },
});
