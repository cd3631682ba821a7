import { compareStructural } from 'mobx';
import { View } from 'react-native';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { NO_QUESTION, type Seen } from '../../model/actions/Seen';
import type { RecordedLine } from '../../store/bills/TransportInfo';

export const CORRECTED = '回单信息已变更，是否按以下信息确认？';

interface Recorded<Record> {
  lines: RecordedLine[];
  /** The records as they were last read. */
  known: Record;
  read(): Promise<Record>;
  /** Takes over changes by other users. */
  follow(now: Record): void;
}

/**
 * For buttons that confirm or refuse the records of a transport. Driver, carrier and shipper can all change these
 * records meanwhile. Then a question shows each new value with the old one. `mayBeBlind`: the request is sent even if
 * the records cannot be read, as for a refusal.
 */
export function seenTransport<Record>(
  recorded: Recorded<Record>,
  title: string,
  mayBeBlind = false,
): Seen<Record> {
  return {
    record: recorded.known,
    read: () =>
      recorded.read().catch(reason => {
        if (mayBeBlind) return recorded.known;
        throw reason;
      }),
    follow(now) {
      const before = recorded.lines;
      recorded.follow(now);
      if (compareStructural(before, recorded.lines)) return NO_QUESTION;
      return { hideTitle: false, title, content: <Lines now={recorded.lines} before={before} /> };
    },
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
