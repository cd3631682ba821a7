import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { Component, createRef, Fragment, type ReactElement } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { DefaultEnum, DefaultView } from './DefaultView';
import { LatestAnswer } from './LatestAnswer';
import { ListBar, type ListBarProps } from './ListBar';
import { type ListDateInfo, ListDateUtils } from './ListDateUtils';
import { ListFooter } from './ListFooter';
import { REFRESH_ROW_HEIGHT, RefreshRow } from './RefreshRow';
import { StylesUtil } from './StylesUtil';

type PaginationStatus = 'firstLoad' | 'waiting' | 'allLoaded';

interface Props<Row> extends ListBarProps {
  /**
   * Fetches one page, counted from 0, and reports either its rows with the page size, or that nothing came.
   * A page shorter than the page size is the last one.
   */
  onFetch: (
    page: number,
    done: (rows?: Row[] | null, pageSize?: number) => void,
    fail: () => void,
    startTime: string,
    endTime: string,
  ) => void;
  renderItem: (info: { item: Row; index: number }) => ReactElement | null;
  header?: () => ReactElement;
  emptyView?: () => ReactElement;
  /** Shows the empty view below a header too. */
  isShowEmptyWithHeader?: boolean;
  separator?: () => ReactElement | null;
  /** Off: there is only the first page. */
  pagination?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface State<Row> {
  rows: Row[];
  status: PaginationStatus;
  refreshing: boolean;
  height: number;
}

/** A list that loads page after page as the user scrolls, and anew when it is pulled. */
export class CommonList<Row = never> extends Component<Props<Row>, State<Row>> {
  state: State<Row> = { rows: [], status: 'firstLoad', refreshing: true, height: 0 };

  private list = createRef<FlashListRef<Row>>();
  private range = this.props.inputDate ?? ListDateUtils.getDetaultDate(this.props.dateType ?? '三个月');
  private page = 0;
  private refreshes = 0;
  /** The refresh whose rows are shown. An older one may still come first, but never after it. */
  private shown = 0;
  private nextPage = new LatestAnswer();
  private isPaging = false;
  private removed = false;

  componentDidMount() {
    this.onRefresh();
  }

  componentWillUnmount() {
    this.removed = true;
  }

  onRefresh = () => {
    const refresh = ++this.refreshes;
    this.nextPage.forget();
    this.isPaging = false;
    this.setState({ refreshing: true });
    this.fetch(
      0,
      (rows, status) => {
        if (refresh < this.shown) return;
        this.shown = refresh;
        this.page = 0;
        this.setState(({ refreshing }) => ({
          rows,
          status,
          refreshing: refreshing && refresh !== this.refreshes,
        }));
      },
      () => {
        if (refresh === this.refreshes) this.setState({ refreshing: false, status: 'allLoaded' });
      },
    );
  };

  private changeRange = (range: ListDateInfo) => {
    this.range = range;
    this.onRefresh();
  };

  /** Shows these rows without asking for them. */
  updateList = (rows: Row[]) => this.setState({ rows });

  getRows = () => this.state.rows;

  scrollToFrist = () => {
    if (this.state.rows.length) this.list.current?.scrollToIndex({ index: 0, animated: true });
  };

  private loadNextPage = () => {
    const { status, refreshing, rows } = this.state;
    if (
      this.props.pagination === false ||
      status !== 'waiting' ||
      refreshing ||
      this.isPaging ||
      !rows.length
    )
      return;
    this.isPaging = true;
    const counts = this.nextPage.ask();
    this.fetch(
      this.page + 1,
      (rows, status) => {
        if (!counts()) return;
        this.isPaging = false;
        this.page++;
        this.setState(shown => ({ rows: [...shown.rows, ...rows], status }));
      },
      () => {
        if (!counts()) return;
        this.isPaging = false;
        this.setState({ status: 'allLoaded' });
      },
    );
  };

  private fetch(page: number, done: (rows: Row[], status: PaginationStatus) => void, fail: () => void) {
    this.props.onFetch(
      page,
      (rows, pageSize = 0) => {
        if (!this.removed) done(rows ?? [], (rows?.length ?? 0) < pageSize ? 'allLoaded' : 'waiting');
      },
      () => {
        if (!this.removed) fail();
      },
      this.range.startTime,
      this.range.endTime,
    );
  }

  private renderEmpty(): ReactElement | null {
    const { header, isShowEmptyWithHeader, emptyView } = this.props;
    if (this.state.status === 'firstLoad' || (header && !isShowEmptyWithHeader)) return null;
    return (
      <View style={[styles.empty, { height: this.state.height - REFRESH_ROW_HEIGHT }]}>
        {emptyView ? emptyView() : <DefaultView defaultConfig={{ type: DefaultEnum.No_Data }} />}
      </View>
    );
  }

  private renderFooter() {
    const { rows, status } = this.state;
    const hasMore = status === 'waiting';
    if (this.props.pagination === false || !rows.length || !(hasMore || this.page)) return null;
    return <ListFooter hasMore={hasMore} />;
  }

  render() {
    const { renderItem, header, separator, style, ...bar } = this.props;
    const { rows, refreshing } = this.state;
    return (
      <View style={[styles.place, style]}>
        <ListBar {...bar} onRange={this.changeRange} />
        <FlashList
          ref={this.list}
          data={rows}
          // A row of its own for every record: a button's running request never passes on to another one.
          renderItem={info => <Fragment key={info.index}>{renderItem(info)}</Fragment>}
          keyExtractor={(_, index) => String(index)}
          ItemSeparatorComponent={separator ?? Line}
          ListHeaderComponent={
            <>
              <RefreshRow refreshing={refreshing} onRefresh={this.onRefresh} />
              {header?.()}
            </>
          }
          ListEmptyComponent={this.renderEmpty()}
          ListFooterComponent={this.renderFooter()}
          refreshing={refreshing}
          onRefresh={this.onRefresh}
          onEndReached={this.loadNextPage}
          onEndReachedThreshold={0.1}
          onLayout={({ nativeEvent }) => this.setState({ height: nativeEvent.layout.height })}
        />
      </View>
    );
  }
}

const Line = () => <View style={styles.line} />;

const styles = StylesUtil.create({
  place: { flex: 1 },
  line: { height: 1, backgroundColor: '#f5f5f5' },
  empty: { width: '100%', alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
});
