import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import { type ComponentProps, createRef, type ReactElement } from 'react';
import { ActionButton } from '../../components/buttons/ActionButton';
import type { FleetRow } from '../../components/fleet/FleetRow';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { BottomBar } from '../../components/frame/BottomBar';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { AppDefaultView, type DefaultEnum } from '../../components/lists/AppDefaultView';
import { Styles } from '../../components/Styles';
import { ThemeColors } from '../../components/ThemeColors';
import { AuditState } from '../../enums/AuthEnums';
import { Fleet } from '../../store/fleet/Fleet';
import type { FleetKind } from '../../store/fleet/FleetKind';

interface Member {
  id: string;
  auditState: AuditState;
  auditState_Text: string;
}

interface Props<Row extends Member, Detail> {
  title: string;
  kind: FleetKind<Row, Detail>;
  emptyView: DefaultEnum;
  /** Draws a `FleetRow`. `common` contains the props that are the same for all rows. */
  renderItem: (row: Row, common: ComponentProps<typeof FleetRow>) => ReactElement;
}

/** The list of the enterprise's cars or drivers. */
export class FleetList<Row extends Member, Detail> extends BaseScreen<Props<Row, Detail>> {
  private readonly fleet = new Fleet(this.props.kind);
  private readonly list = createRef<CommonList<Row>>();

  private readonly refresh = () => this.list.current?.onRefresh();

  clearData() {
    this.fleet.leave();
  }

  private readonly row: ListSource<Row>['renderItem'] = (row, { refresh }) => {
    const isAudited = row.auditState === AuditState.Audited;
    return this.props.renderItem(row, {
      isChosen: this.fleet.choice.has(row),
      hideTick: !isAudited,
      state: !isAudited && row.auditState_Text,
      onChoose: () => this.fleet.choice.toggle(row),
      onPress: () => this.fleet.open(row, true, refresh),
      onEdit: isAudited ? undefined : () => this.fleet.open(row, false, refresh),
    });
  };

  renderView() {
    const { title, kind, emptyView } = this.props;
    const isChosen = this.fleet.choice.items.length > 0;
    return (
      <>
        <NavigationBar
          title={title}
          rightTitle={`创建${kind.name}`}
          onRight={() => this.fleet.create(this.refresh)}
        />
        <CommonList<Row>
          ref={this.list}
          pageSize={20}
          isShowSearch
          onFetch={this.fleet.getList}
          onAnswer={this.fleet.follow}
          emptyView={() => <AppDefaultView defaultConfig={{ type: emptyView }} />}
          renderItem={this.row}
        />
        <BottomBar>
          <ActionButton
            text="移除"
            type={isChosen ? undefined : 'disabled'}
            buttonStyle={isChosen && styles.remove}
            buttonTextStyle={isChosen && styles.removeText}
            input={() => this.fleet.choice.items}
            action={() => this.fleet.remove(ids => this.list.current?.refreshAfter(ids, 'gone'))}
          />
          <ActionButton
            text="添加"
            type={isChosen ? 'disabled' : 'main'}
            onClick={() => this.fleet.openAdding(this.refresh)}
          />
        </BottomBar>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  remove: { backgroundColor: color.notice },
  removeText: { color: color.white_color },
});
