import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import type { ListAnswer, ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { Backdrop } from '../../../components/dialogs/Backdrop';
import { FadeModal } from '../../../components/dialogs/FadeModal';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { ThemeColors } from '../../../components/ThemeColors';
import { OptionChips } from '../OptionChips';
import { type Month, MonthBar, thisMonth } from './MonthBar';

interface Props<Entry, Extra> {
  title: string;
  /** The filter. The first type is chosen at first. */
  types: string[];
  pageSize: number;
  /** `type` is an index of `types`. */
  onFetch: (
    query: Pick<ListQuery, 'skip' | 'take'> & { month: Month; type: number },
  ) => Promise<ListAnswer<Entry, Extra>>;
  /** The texts for the totals of the month. */
  sumsOf: (answer: ListAnswer<Entry, Extra>, type: number) => string[];
  rowKey?: (entry: Entry) => string;
  renderItem: (entry: Entry) => ReactNode;
}

/** A list of payments, one month at a time. */
export function MonthLedger<Entry, Extra>({
  title,
  types,
  pageSize,
  onFetch,
  sumsOf,
  rowKey,
  renderItem,
}: Props<Entry, Extra>) {
  const [month, setMonth] = useState(thisMonth);
  const [type, setType] = useState(0);
  const [questions, setQuestions] = useState(0);
  const [sums, setSums] = useState<string[]>();
  const [isOpen, setOpen] = useState(false);

  const ask = (change: () => void) => {
    setOpen(false);
    setSums(undefined);
    setQuestions(questions + 1);
    change();
  };
  const bar = (onRight: () => void) => <NavigationBar title={title} rightTitle="筛选" onRight={onRight} />;
  return (
    <View style={styles.page}>
      {bar(() => setOpen(true))}
      <MonthBar title="余额明细" month={month} onChange={next => ask(() => setMonth(next))} sums={sums} />
      <CommonList<Entry, Extra>
        // A new list for each month and type: otherwise the old entries stay until the answer comes.
        key={questions}
        pageSize={pageSize}
        onFetch={({ skip, take }) => onFetch({ skip, take, month, type })}
        onAnswer={answer => setSums(sumsOf(answer, type))}
        rowKey={rowKey}
        renderItem={renderItem}
        separator={() => null}
      />
      <FadeModal visible={isOpen} onRequestClose={() => setOpen(false)}>
        <Backdrop place="top" onPress={() => {}}>
          {bar(() => setOpen(false))}
          <View style={styles.types}>
            <OptionChips
              items={types}
              selectIndex={type}
              changeTab={(_, index) => ask(() => setType(index))}
            />
          </View>
        </Backdrop>
      </FadeModal>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  page: { flex: 1, backgroundColor: color.white_color },
  types: { paddingVertical: 12, backgroundColor: color.white_color },
});
