import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { tellFailure } from '../../api/tellFailure';
import { Choice } from '../../components/lists/Choice';
import type { DealData } from '../../model/actions/DealData';
import { Toast } from '../../platform/Toast';
import type { FleetKind, Outsiders } from './FleetKind';

/** The cars or the drivers of the enterprise, as their list shows them. */
export class Fleet<Row extends { id: string }, Detail> {
  /** The rows that are ticked for removal. */
  readonly choice: Choice<Row>;
  private readonly details = new LatestAnswer();

  constructor(private readonly kind: FleetKind<Row, Detail>) {
    this.choice = new Choice(kind.idOf);
  }

  getList = async (query: ListQuery) => {
    const answer = await this.kind.getList(query);
    // Ticks outlast a renewal, but not a search, a next page or a pull.
    this.choice.keep(query.isRenewal ? answer.items : []);
    return answer;
  };

  remove(refresh: () => void): DealData {
    Toast.loading('删除中...', 5);
    return {
      requestPromise: () => this.kind.remove(this.choice.items.map(this.kind.idOf)),
      dealResponse: () => {
        Toast.success('操作成功!');
        this.choice.clear();
        refresh();
      },
    };
  }

  /** Opens the form as soon as its record is there, unless something else was opened meanwhile. */
  async open(row: Row, isDetails: boolean, refreshCallback: () => void) {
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

/** Takes a member whom the platform knows into the fleet. */
export function addToFleet<Outside>({ add }: Outsiders<Outside>, row: Outside, onDone: () => void): DealData {
  Toast.loading('加载中···');
  return {
    requestPromise: () => add(row),
    dealResponse: () => {
      Toast.success('添加成功!');
      onDone();
    },
  };
}
