import { ActionButton } from '../../../components/buttons/ActionButton';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { SelectComponent } from '../../../components/lists/SelectComponent';
import { TestIds } from '../../../components/TestIds';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import type { CarrierShare } from '../../../store/source/CarrierShare';
import { ChoosecarrierStore } from '../../../store/source/ChoosecarrierStore';

const { carrierList, assignCarrier } = TestIds.TestSource;

interface Props {
  /** Opened from the chosen carriers, to change the choice. */
  isChange?: boolean;
}

/** The carriers to which the shipper can give a goods source. */
export class CarrierUnitList extends BaseScreen<Props> {
  private isChosen = () => {
    const isChosen = ChoosecarrierStore.chooseCarrierList.length > 0;
    if (!isChosen) Toast.fail('请选择承运方！');
    return isChosen;
  };

  private confirm = () => (this.props.isChange ? Router.pop() : Router.replace('ChooseCarrier'));

  renderView() {
    return (
      <SelectComponent<CarrierShare>
        title="指派承运方"
        rightTitle="搜索"
        rightPress={chooseCallBack => Router.push('SearchCerrier', { chooseCallBack })}
        isShowSearch={false}
        pagination={false}
        onFetch={ChoosecarrierStore.getCarrierList}
        choice={ChoosecarrierStore.choice}
        testID={carrierList}
        renderItem={({ carrier }) => carrier.name}
        buttons={() => (
          <ActionButton
            type="main"
            text="确定"
            testID={assignCarrier}
            // What is refused here locks nothing: who has ticked one by now can go on at once.
            isAllowed={this.isChosen}
            onClick={this.confirm}
          />
        )}
      />
    );
  }
}
