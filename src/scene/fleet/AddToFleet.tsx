import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import { createRef, type ReactElement } from 'react';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { SearchHeader } from '../../components/lists/SearchHeader';
import type { DealData } from '../../model/actions/DealData';
import { addToFleet } from '../../store/fleet/Fleet';
import type { Outsiders } from '../../store/fleet/FleetKind';

export interface AddToFleetParams {
  /** Called after a car or driver was added. */
  updateList: () => void;
}

interface Props<Outside> extends AddToFleetParams {
  kind: Outsiders<Outside>;
  placeholder: string;
  /** Draws a row. Its button runs `add`. */
  renderItem: (row: Outside, add: () => DealData) => ReactElement;
}

/** The list of cars or drivers that the platform knows, but that are not in this fleet. */
export class AddToFleet<Outside> extends BaseScreen<Props<Outside>> {
  private readonly list = createRef<CommonList<Outside>>();

  renderView() {
    const { kind, placeholder, renderItem, updateList } = this.props;
    return (
      <>
        <NavigationBar title={`添加${kind.name}`} />
        <SearchHeader placeholder={placeholder} search={text => this.list.current?.search(text)} />
        <CommonList<Outside>
          ref={this.list}
          pageSize={20}
          onFetch={kind.getOutside}
          renderItem={(row, { refresh }) =>
            renderItem(row, () =>
              addToFleet(kind, row, () => {
                updateList();
                refresh('gone');
              }),
            )
          }
        />
      </>
    );
  }
}
