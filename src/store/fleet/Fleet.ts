import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { ListAnswer, ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { tellFailure } from '../../api/tellFailure';
import { Choice } from '../../components/lists/Choice';
import type { DealData } from '../../model/actions/DealData';
import { Toast } from '../../platform/Toast';
import type { FleetKind, Outsiders } from './FleetKind';

/** The list of the enterprise's cars or drivers. */
export class Fleet<Row extends { id: string }, Detail> {
  /** The rows that were chosen to be removed. */
  readonly choice: Choice<Row>;
  private readonly details = new LatestAnswer();

  constructor(private readonly kind: FleetKind<Row, Detail>) {
    this.choice = new Choice(kind.idOf);
  }

  getList = (query: ListQuery) => {
    // The chosen rows stay if the list refreshes by itself, but not after a search, a next page or a pull.
    if (!query.isRenewal) this.choice.clear();
    return this.kind.getList(query);
  };

  /** Called when the list shows an answer. Rows that are gone can no longer be removed. */
  follow = ({ items }: ListAnswer<Row, object>) => this.choice.keep(items ?? []);

  remove(refresh: (ids: string[]) => void): DealData {
    Toast.loading('删除中...', 5);
    const { items } = this.choice;
    return {
      requestPromise: () => this.kind.remove(items.map(this.kind.idOf)),
      dealResponse: () => {
        Toast.success('操作成功!');
        refresh(items.map(({ id }) => id));
      },
    };
  }

  /** Loads the record and opens its form. Does nothing if the user has opened another one meanwhile. */
  async open(row: Row, isDetails: boolean, refreshCallback: (now?: 'gone') => void) {
    const isCurrent = this.details.ask();
    const endLoading = Toast.loading(`${this.kind.name}信息获取中...`);
    try {
      const data = await this.kind.getDetail(row);
      if (isCurrent()) this.kind.openForm({ data, isDetails, refreshCallback });
      endLoading();
    } catch (reason) {
      tellFailure(reason);
    }
  }

  create(refreshCallback: () => void) {
    this.leave();
    this.kind.openForm({ refreshCallback });
  }

  openAdding(refresh: () => void) {
    this.leave();
    this.kind.openAdding(refresh);
  }

  leave() {
    this.details.forget();
  }
}

/** Adds a car or driver that the platform already knows. */
export function addToFleet<Outside>(
  { add }: Outsiders<Outside>,
  row: Outside,
  refresh: () => void,
): DealData {
  Toast.loading('加载中···');
  return {
    requestPromise: () => add(row),
    dealResponse: () => {
      Toast.success('添加成功!');
      refresh();
    },
  };
}
