import { ActionButton } from '../../../components/buttons/ActionButton';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { NoticeBar } from '../../../components/order/NoticeBar';
import { TestIds } from '../../../components/TestIds';
import { ActionLocks } from '../../../model/actions/ActionLocks';
import { showUnitText } from '../../../model/format/UnitTexts';
import { Router } from '../../../platform/Router';
import type { CarrierShare } from '../../../store/source/CarrierShare';
import { ChoosecarrierStore } from '../../../store/source/ChoosecarrierStore';
import { CarrierEmptyView } from './CarrierEmptyView';
import { ChosenCarrierCard } from './ChosenCarrierCard';

/** Quantity, price and contact for each chosen carrier. */
export class ChooseCarrier extends BaseScreen {
  private askToLeave = () => {
    // An assignment that was sent can no longer be given up.
    if (ActionLocks.isDoubtful(ChoosecarrierStore.subject)) return this.abandon();
    this.showModal({ type: 'confirm', content: '是否放弃指派承运方？', onSubmit: this.abandon });
  };

  private abandon = () => Router.close('ChooseCarrier');

  private remove(share: CarrierShare) {
    ChoosecarrierStore.choice.toggle(share);
    if (!ChoosecarrierStore.chooseCarrierList.length) Router.replace('CarrierUnitList');
  }

  renderView() {
    const { sourceInfo: source, chooseCarrierList: shares } = ChoosecarrierStore;
    const { planQty, dispatchQty, unitType_Text } = source ?? {};
    const unit = showUnitText(source, unitType_Text);
    return (
      <>
        <NavigationBar title="承运信息" onBack={this.askToLeave} />
        {!!planQty && (
          <NoticeBar yellowBackgroundText={`预估货源${planQty}${unit}，已调度${dispatchQty || 0}${unit}`} />
        )}
        {shares.length ? (
          <FormScroll>
            {shares.map(share => (
              <ChosenCarrierCard
                key={share.id}
                source={source}
                share={share}
                onDelete={() => this.remove(share)}
              />
            ))}
          </FormScroll>
        ) : (
          <CarrierEmptyView />
        )}
        <BottomBar>
          <ActionButton
            text="变更承运方"
            onClick={() => Router.push('CarrierUnitList', { isChange: true })}
          />
          <ActionButton
            type="main"
            text="确认"
            testID={TestIds.TestSource.confirmCarrier}
            subject={ChoosecarrierStore.subject}
            input={() => ChoosecarrierStore.input}
            defaults={ChoosecarrierStore.defaults}
            once={ChoosecarrierStore.once}
            seen={ChoosecarrierStore.seen}
            action={() => ChoosecarrierStore.submitActionHandler(Router.pop)}
          />
        </BottomBar>
      </>
    );
  }
}
