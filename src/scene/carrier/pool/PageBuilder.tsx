import { CommonList, type CommonListProps } from 'qmt-app-basic-module/src/CommonList';
import { Component, createRef, Fragment, type ReactElement } from 'react';
import { RoundMainButton } from '../../../components/buttons/RoundMainButton';
import type { SubmitButtonProps } from '../../../components/buttons/SubmitButton';
import { CommonRow, type CommonRowProps } from '../../../components/forms/CommonRow/CommonRow';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { SearchBar } from '../../../components/lists/SearchBar';
import { TabPages, type TabRoute } from '../../../components/lists/TabPages';
import { Styles } from '../../../components/Styles';

/** One part of a page. Exactly one of the fields is set. */
interface PagePart<Row> {
  nav?: { title: string; onBack?: () => void };
  tab?: { routes: TabRoute<Row>[] };
  search?: { onSearch?: (text: string) => void };
  list?: CommonListProps<Row>;
  row?: Omit<CommonRowProps, 'array'> & { data: CommonRowProps['array'] };
  btn?: { text: string; input: () => unknown; action: SubmitButtonProps['action'] };
  base?: { view: () => ReactElement };
}

/** Draws a page from a list of parts. */
export class PageBuilder<Row = never> extends Component<{ data: PagePart<Row>[] }> {
  private list = createRef<CommonList<Row>>();
  private form = createRef<CommonRow>();

  onRefresh = () => this.list.current?.onRefresh();

  search = (text: string) => this.list.current?.search(text);

  private renderPart({ nav, tab, search, list, row, btn, base }: PagePart<Row>) {
    if (nav) return <NavigationBar {...nav} />;
    if (tab) return <TabPages {...tab} />;
    if (search) return <SearchBar search={search.onSearch ?? this.search} />;
    if (list) return <CommonList<Row> {...list} ref={this.list} />;
    if (row)
      return (
        <FormScroll>
          <CommonRow ref={this.form} {...row} array={row.data} />
        </FormScroll>
      );
    if (btn)
      return (
        <BottomBar style={styles.bar}>
          <RoundMainButton {...btn} buttonStyle={styles.button} form={this.form} />
        </BottomBar>
      );
    return base?.view();
  }

  render() {
    return (
      <>
        {this.props.data.map((part, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a part is its position
          <Fragment key={index}>{this.renderPart(part)}</Fragment>
        ))}
      </>
    );
  }
}

const styles = Styles.create({
  bar: { backgroundColor: 'transparent' },
  button: { marginTop: 18, marginBottom: 14 },
});
