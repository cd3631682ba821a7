import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { compareStructural } from 'mobx';
import { Observer } from 'mobx-react';
import { Component, createRef, type ReactElement } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { BugsnagHelper } from './BugsnagHelper';
import { copiedText } from './copiedText';
import { DataChanges, FollowChanges } from './DataChanges';
import { DefaultEnum, DefaultView, failedPage } from './DefaultView';
import { LatestAnswer } from './LatestAnswer';
import { ListBar, type ListBarProps } from './ListBar';
import { type DateChoice, ListDateUtils } from './ListDateUtils';
import { ListFooter } from './ListFooter';
import type { Counted, ListSource, Outcome } from './ListSource';
import { LoadingNotice } from './LoadingNotice';
import { NetWorkStore } from './NetWorkStore';
import { RefreshRow } from './RefreshRow';
import { RowSubject } from './RowSubject';
import { px2dp } from './Scaling';
import { StylesUtil } from './StylesUtil';

let lists = 0;

type PaginationStatus = 'firstLoad' | 'waiting' | 'allLoaded' | 'failed';

export interface CommonListProps<Row, Extra = Counted> extends ListSource<Row, Extra>, ListBarProps {
  /** The screen's own filter. When it changes, the list loads anew. */
  filter?: unknown;
  /** The open tab, where several tabs share this list. The rows of each tab are kept while another one is open. */
  kind?: string;
  header?: () => ReactElement;
  emptyView?: () => ReactElement;
  /** Shows the empty view even if there is a header. */
  isShowEmptyWithHeader?: boolean;
  separator?: () => ReactElement | null;
  /**
   * A card that scrolls out of sight is reused for another record, which is much faster than building a new one. Only
   * for cards without a state of their own.
   */
  isReusingCards?: boolean;
  /** If false, the first answer has all rows. */
  pagination?: boolean;
  /** Space below the last row, in design units, for a button that floats over the list. */
  endSpace?: number;
  style?: StyleProp<ViewStyle>;
}

interface Pages<Row> {
  rows: Row[];
  /** The number of rows that the server has sent, and so the `skip` of the next page. */
  loaded: number;
  status: PaginationStatus;
}

const noPages: Pages<never> = { rows: [], loaded: 0, status: 'firstLoad' };

interface State<Row> extends Pages<Row> {
  /** "quietly": the user has not asked for it, and a spinner would move the rows on iPhones. */
  refreshing: boolean | 'quietly';
  isMoving?: boolean;
}

/**
 * A list that loads the next page when the user scrolls to the end, and loads anew when he pulls it down. Rows, header
 * and empty view may read stores: they are redrawn when the stores change.
 *
 *     <CommonList<Message>
 *       onFetch={({ skip, take, startTime, endTime }) => api.getMessages(startTime, endTime, skip, take)}
 *       renderItem={(message, { refresh }) => <MessageItem message={message} onRead={refresh} />}
 *     />
 */
export class CommonList<Row = never, Extra = Counted> extends Component<
  CommonListProps<Row, Extra>,
  State<Row>
> {
  state: State<Row> = { ...noPages, refreshing: true };

  private readonly name = `list${++lists}`;
  private list = createRef<FlashListRef<Row>>();
  /** The search text of the shown rows. */
  private text = '';
  /** The text in the search field. */
  private typed = '';
  /** A new value replaces the search field by an empty one, and the list by one that is not scrolled. */
  private newest = 0;
  private range: DateChoice = this.props.inputDate ?? this.props.dateType ?? '三个月';
  private refreshes = 0;
  /** The first refresh with the current tab, filter and search text. Answers to older ones are dropped. */
  private question = 1;
  /** The refresh whose rows are shown. Answers to older ones are dropped. */
  private shown = 0;
  /** `DataChanges.all` at the last refresh. If it has grown since, the rows may be old. */
  private knownChanges = 0;
  /** The rows of the other tabs, by `kind`. */
  private kept = new Map<string | undefined, Pages<Row>>();
  private nextPage = new LatestAnswer();
  private isPaging = false;
  private scrolledAt = 0;
  private moving?: ReturnType<typeof setTimeout>;
  private removed = false;
  /** Why the last request failed. */
  private reason: unknown;
  private endLoading = () => {};

  /** Whether the rows belong to the current tab, filter and search text. */
  private get isAnswered() {
    return this.shown >= this.question;
  }

  private get pageSize() {
    return this.props.pageSize ?? 10;
  }

  componentDidMount() {
    this.endLoading = LoadingNotice.show();
    this.refresh(this.pageSize);
  }

  componentDidUpdate({ filter, kind }: CommonListProps<Row, Extra>) {
    if (!compareStructural(filter, this.props.filter)) this.askAnew();
    else if (kind !== this.props.kind) this.changeKind(kind);
  }

  componentWillUnmount() {
    this.removed = true;
    clearTimeout(this.moving);
    this.endLoading();
  }

  /**
   * Loads all pages again down to the visible rows, so that the list does not jump. The other tabs may be old too, and
   * load anew.
   */
  onRefresh = (refreshing: State<Row>['refreshing'] = 'quietly') => {
    this.kept.clear();
    return this.refresh(this.rowsInUse, refreshing);
  };

  private renew = () => {
    if (this.knownChanges !== DataChanges.all)
      this.refresh(this.rowsInUse, this.state.refreshing || 'quietly', true);
  };

  private get rowsInUse() {
    // A long header can hide all rows.
    const last = this.state.rows.length ? (this.list.current?.computeVisibleIndices().endIndex ?? 0) : 0;
    return this.pageSize * Math.ceil((Math.max(last, 0) + 1) / this.pageSize);
  }

  private pull = () => {
    NetWorkStore.tellAnew();
    if (this.typed === this.text) this.onRefresh(true);
    else this.askAnew();
  };

  search = (text: string) => {
    this.typed = text;
    this.askAnew();
  };

  private changeText = (text: string) => {
    this.typed = text.trim();
    this.props.changeText?.(text);
  };

  /**
   * Loads the list anew, with a new record on top. Until then it is empty: the user would take the old first row for the
   * new record. Clears a search text or chosen days that may hide it.
   */
  showNewest = () => {
    const { endTime: today } = ListDateUtils.getDetaultDate('三个月');
    if (ListDateUtils.daysOf(this.range).endTime < today) this.range = this.props.dateType ?? '三个月';
    this.newest++;
    this.search('');
    this.setState({ ...noPages, status: 'waiting' });
  };

  private changeRange = (range: DateChoice) => {
    this.range = range;
    this.askAnew();
  };

  /** Replaces the rows without a request. */
  updateList = (rows: Row[]) => this.setState({ rows });

  /** Refreshes after an action on records. With `now`, the list shows its result at once, so that no row moves later. */
  refreshAfter = async (keys: string[], now?: Outcome<Row>) => {
    if (now) {
      // An answer that is under way may still contain the old record.
      if (this.isAnswered) this.shown = this.refreshes + 1;
      const after = (rows: Row[]) =>
        rows.flatMap((row, index) => {
          if (!keys.includes(this.keyOf(row, index))) return [row];
          return now === 'gone' ? [] : [{ ...row, ...now }];
        });
      if (this.willMove(after(this.state.rows))) this.holdTouches();
      this.setState(({ rows, loaded }) => {
        const next = after(rows);
        return { rows: next, loaded: loaded - rows.length + next.length };
      });
    }
    const refreshed = this.onRefresh();
    // Otherwise the list is right already.
    if (!now) await refreshed;
  };

  getRows = () => this.state.rows;

  /** Without this jump, the list scrolls along with its old first row when new rows come above it. */
  scrollToFrist = () => {
    const list = this.list.current;
    if (list && this.state.rows.length)
      list.scrollToIndex({ index: 0, animated: false, viewOffset: -list.getFirstItemOffset() });
  };

  /** Removes the rows of the last tab at once: until the answer comes, they would stand under the wrong tab. */
  private changeKind(last?: string) {
    const { rows, loaded, status } = this.state;
    if (this.typed !== this.text) this.kept.clear();
    else if (this.isAnswered) this.kept.set(last, { rows, loaded, status });
    this.endLoading();
    this.text = this.typed;
    this.question = this.refreshes + 1;
    this.scrollToFrist();
    const kept = this.kept.get(this.props.kind);
    if (kept) this.shown = this.question;
    else this.endLoading = LoadingNotice.show();
    this.setState(kept ?? noPages);
    this.refresh(this.pageSize, 'quietly');
  }

  private askAnew() {
    this.text = this.typed;
    this.kept.clear();
    this.question = this.refreshes + 1;
    this.scrollToFrist();
    this.refresh(this.pageSize);
  }

  private async refresh(
    take: number,
    refreshing: State<Row>['refreshing'] = true,
    isRenewal = false,
  ): Promise<void> {
    const refresh = ++this.refreshes;
    this.nextPage.forget();
    this.isPaging = false;
    this.knownChanges = DataChanges.all;
    this.setState({ refreshing });
    const answer = await this.fetch(0, take, isRenewal);
    if (this.removed || refresh < Math.max(this.shown, this.question)) return;
    const { isAnswered } = this;
    // The user has scrolled on meanwhile. These rows would end above him, and the list would jump back.
    if (answer && isAnswered && take < this.rowsInUse)
      return this.refresh(this.rowsInUse, this.state.refreshing || 'quietly', true);
    const isLatest = refresh === this.refreshes;
    if (answer) {
      const rows = answer.items ?? [];
      if (!isAnswered || !this.list.current?.getAbsoluteLastScrollOffset()) this.scrollToFrist();
      this.shown = refresh;
      this.endLoading();
      const next = this.unique(rows);
      if (this.willMove(next)) this.holdTouches();
      this.setState(({ refreshing }) => ({
        rows: next,
        loaded: rows.length,
        status: this.statusAfter(rows),
        refreshing: refreshing && !isLatest,
      }));
      this.props.onAnswer?.(answer);
    } else if (isLatest) {
      this.endLoading();
      this.setState(({ rows, status }) => ({
        rows: isAnswered ? rows : [],
        status: isAnswered && rows.length && status === 'allLoaded' ? status : 'failed',
        refreshing: false,
      }));
    }
  }

  private loadNextPage = async () => {
    const { status, refreshing, rows, loaded } = this.state;
    const mayFollow = status === 'waiting' || status === 'failed';
    if (this.props.pagination === false || !mayFollow || refreshing || this.isPaging || !rows.length) return;
    this.isPaging = true;
    this.setState({ status: 'waiting' });
    const counts = this.nextPage.ask();
    const answer = await this.fetch(loaded, this.pageSize);
    if (this.removed || !counts()) return;
    this.isPaging = false;
    if (!answer) return this.setState({ status: 'failed' });
    const more = answer.items ?? [];
    this.setState(shown => ({
      rows: this.unique([...shown.rows, ...more]),
      loaded: shown.loaded + more.length,
      status: this.statusAfter(more),
    }));
  };

  private retry = () => {
    NetWorkStore.tellAnew();
    this.loadNextPage();
  };

  /** Whether other records will stand at the places that the user sees. */
  private willMove(next: Row[]) {
    const list = this.list.current;
    const { rows } = this.state;
    if (!list || !rows.length) return false;
    const { startIndex, endIndex } = list.computeVisibleIndices();
    const first = Math.max(startIndex, 0);
    const lookOf = (row: Row | undefined, at: number) => row && `${this.keyOf(row, at)} ${this.typeOf(row)}`;
    // A list that is scrolled down keeps its first visible row in place.
    const anchor = list.getAbsoluteLastScrollOffset() ? this.keyOf(rows[first], first) : undefined;
    const start = anchor === undefined ? first : next.findIndex((row, at) => this.keyOf(row, at) === anchor);
    return rows
      .slice(first, endIndex + 1)
      .some((row, at) => lookOf(row, first + at) !== lookOf(next[start + at], start + at));
  }

  /** Right after the rows have moved, a touch is still meant for the old row at that place. */
  private holdTouches() {
    clearTimeout(this.moving);
    this.setState({ isMoving: true });
    this.moving = setTimeout(() => this.setState({ isMoving: false }), MOVING);
  }

  /** The next scroll asks again for a failed page. Events within 300 ms belong to the scroll that failed. */
  private onScroll = () => {
    const now = Date.now();
    if (this.state.status === 'failed' && now - this.scrolledAt > 300) this.loadNextPage();
    this.scrolledAt = now;
  };

  private async fetch(skip: number, take: number, isRenewal = false) {
    const { startTime, endTime } = ListDateUtils.withNextMonth(this.range);
    try {
      const answer = await this.props.onFetch({
        skip,
        take,
        search: copiedText(this.text),
        startTime,
        endTime,
        isRenewal,
      });
      if (Array.isArray(answer.items ?? [])) return answer;
      throw new TypeError('A list has no rows');
    } catch (reason) {
      BugsnagHelper.notify(reason);
      this.reason = reason;
    }
  }

  private statusAfter = ({ length }: Row[]) =>
    length && length % this.pageSize === 0 ? 'waiting' : 'allLoaded';

  private keyOf = (row: Row, index: number) => {
    const { rowKey } = this.props;
    const key = rowKey ? rowKey(row, index) : (row as { id?: string | number }).id;
    if (__DEV__ && !rowKey && key === undefined) throw new Error('Records without an id need a rowKey');
    return String(key ?? index);
  };

  /** New records push others to the next page, so that one can come twice. */
  private unique(rows: Row[]) {
    return [...new Map(rows.map((row, index) => [this.keyOf(row, index), row])).values()];
  }

  /** `FlashList` may still ask for a row that was removed. */
  private typeOf = (row?: Row) => row && this.props.partsOf?.(row);

  private renderRow = ({ item, index }: { item: Row; index: number }) => {
    const key = this.keyOf(item, index);
    const refresh = (now?: Outcome<Row>) => this.refreshAfter([key], now);
    return (
      // `RowSubject` ties a running request to its record, also when the card is reused for another one.
      <RowSubject.Provider key={this.props.isReusingCards ? 'card' : key} value={`${this.name}/${key}`}>
        <Observer>{() => <>{this.props.renderItem(item, { index, refresh })}</>}</Observer>
      </RowSubject.Provider>
    );
  };

  private renderEmpty(): ReactElement | null {
    const { header, isShowEmptyWithHeader, emptyView = noData } = this.props;
    const { status } = this.state;
    const isFailed = status === 'failed';
    const isLoading = status === 'firstLoad' || status === 'waiting';
    if (isLoading || (header && !isShowEmptyWithHeader && !isFailed)) return null;
    return (
      <View style={styles.empty}>
        <Observer>{isFailed ? this.renderFailed : emptyView}</Observer>
      </View>
    );
  }

  private renderFailed = () => <DefaultView defaultConfig={failedPage(this.reason)} />;

  private renderFooter() {
    const { rows, loaded, status } = this.state;
    const isShort = status === 'allLoaded' && loaded < this.pageSize;
    if (this.props.pagination === false || !rows.length || isShort) return null;
    return <ListFooter status={status} onRetry={this.retry} />;
  }

  render() {
    const { renderItem, header, separator, endSpace = 0, style, dateType, inputDate, ...bar } = this.props;
    const { rows, status } = this.state;
    const refreshing = this.state.refreshing === true && status !== 'firstLoad';
    const empty = rows.length ? null : this.renderEmpty();
    return (
      <View style={[styles.place, empty && styles.blank, style]}>
        <FollowChanges renew={this.renew} />
        <ListBar
          {...bar}
          range={ListDateUtils.daysOf(this.range)}
          search={this.search}
          changeText={this.changeText}
          searchKey={this.newest}
          onRange={this.changeRange}
        />
        <FlashList
          key={this.newest}
          ref={this.list}
          data={rows}
          renderItem={this.renderRow}
          extraData={renderItem}
          // After typing in the search field, a row needs only one touch.
          keyboardShouldPersistTaps="handled"
          getItemType={this.typeOf}
          // The tab is part of the key: otherwise the list would scroll to the record that it showed on the last tab.
          keyExtractor={(row, index) => `${this.props.kind} ${this.keyOf(row, index)}`}
          ItemSeparatorComponent={separator ?? Line}
          ListHeaderComponent={
            <>
              <RefreshRow refreshing={refreshing} onRefresh={this.pull} />
              {header && <Observer>{header}</Observer>}
            </>
          }
          ListEmptyComponent={empty}
          ListFooterComponent={this.renderFooter()}
          contentContainerStyle={{
            flexGrow: 1,
            paddingBottom: px2dp(endSpace),
            // The list can still be scrolled.
            pointerEvents: this.state.isMoving ? 'none' : 'auto',
          }}
          refreshing={refreshing}
          onRefresh={this.pull}
          onScroll={this.onScroll}
          onEndReached={this.loadNextPage}
          onEndReachedThreshold={0.1}
        />
      </View>
    );
  }
}

/** Milliseconds after which a tap is meant for the new rows. */
const MOVING = 300;

const noData = () => <DefaultView defaultConfig={{ type: DefaultEnum.No_Data }} />;

const Line = () => <View style={styles.line} />;

const styles = StylesUtil.create({
  place: { flex: 1 },
  blank: { backgroundColor: 'white' },
  line: { height: 1, backgroundColor: '#f5f5f5' },
  // Fills the list below the header. Its picture and text must fit.
  empty: {
    flexGrow: 1,
    minHeight: 240,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
});
