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
  /** Opened from the page with the chosen carriers. */
  isChange?: boolean;
}

/** The list of carriers to which a goods source can be assigned. */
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
            // Not in `onClick`: after a refusal, the button can be pressed again at once.
            isAllowed={this.isChosen}
            onClick={this.confirm}
          />
        )}
      />
    );
  }
}
