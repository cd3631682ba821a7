import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';
import { Badge } from '../Badge';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { useLongestText } from './BillCard';
import { StatusColor } from './StatusColor';

type Shown = string | undefined | false;

interface Props {
  /** Several parts are separated by dots. If the line is too long, the first part is shortened. */
  title?: Shown | Shown[];
  /** A small framed word after the title. */
  badge?: string;
  status?: string;
  /** A picture in place of the status. */
  mark?: ReactNode;
  /** Small text below the status. */
  statusNote?: Shown;
  insurance?: string;
  /** The blue line: quantity, price, mode, code. */
  facts?: Shown[];
  /** The grey line: a partner or dates. `time` is at its right. */
  note?: Shown;
  time?: Shown;
}

/** The top of a card, with title and status. */
export function BillHead({
  title,
  badge,
  status,
  mark,
  statusNote,
  insurance,
  facts = [],
  note,
  time,
}: Props) {
  const lines = useLongestText();
  const titles = [title].flat().filter(part => !!part);
  const fact = facts.filter(Boolean).join(' · ');
  return (
    <View style={styles.head}>
      <View style={styles.row}>
        <View style={styles.parts}>
          {titles.map((part, index) => (
            <Fragment key={String(part)}>
              {index > 0 && <View style={styles.dot} />}
              <Text
                numberOfLines={lines && titles.length > 1 ? 1 : lines}
                style={[styles.title, index > 0 && styles.whole]}
              >
                {part}
              </Text>
            </Fragment>
          ))}
          {!!insurance && (
            <>
              <View style={styles.dot} />
              <Text style={[styles.insurance, { color: StatusColor.handleBXTextColor(insurance) }]}>
                {insurance}
              </Text>
            </>
          )}
          <Badge text={badge} />
        </View>
        {mark}
        {!mark && !!status && status !== '-' && (
          <Text style={[styles.status, { color: StatusColor.handleStatusColor(status) }]}>{status}</Text>
        )}
      </View>
      {!!(fact || statusNote) && (
        <View style={styles.row}>
          <Text style={[styles.fact, styles.parts]}>{fact}</Text>
          {!!statusNote && <Text style={styles.note}>{statusNote}</Text>}
        </View>
      )}
      {!!(note || time) && (
        <View style={styles.row}>
          <Text numberOfLines={lines} style={[styles.note, styles.parts]}>
            {note}
          </Text>
          <Text style={styles.note}>{time}</Text>
        </View>
      )}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  head: { gap: 4 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  parts: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, color: color.text_routine_color, fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
  whole: { flexShrink: 0 },
  dot: { width: 4, height: 4, marginHorizontal: 6, borderRadius: 2, backgroundColor: color.hint },
  insurance: { flexShrink: 0, fontSize: 11, fontWeight: 'bold' },
  status: { flexShrink: 0, fontSize: 13, lineHeight: 22, fontWeight: 'bold' },
  fact: { color: color.card_color_unit, fontSize: 11, lineHeight: 16 },
  note: { color: color.text_second_auxiliary_color, fontSize: 11, lineHeight: 16 },
});
