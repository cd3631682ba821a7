import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import type { PayType } from '../../api/bill/BankCardServiceProxy';
import type { ModalConfig } from '../../components/dialogs/ModalConfig';
import { Router } from '../../platform/Router';
import { Screen } from '../../platform/Screen';
import { ConsignmentPayStore } from '../../store/pay/ConsignmentPayStore';
import { OptionChips } from './OptionChips';

/** Opens the choice for an offline payment, such as cash. */
export async function choosePayMode(
  title: string,
  showModal: (sheet: ModalConfig) => void,
  /** The earlier choice. */
  chosen: PayType | undefined,
  choose: (payType: PayType) => void,
) {
  const here = Router.here();
  if (!ConsignmentPayStore.offlineTypes.length) await ConsignmentPayStore.getOfflineTypes();
  const { offlineTypes } = ConsignmentPayStore;
  if (!offlineTypes.length || !here.hasStayed()) return;
  showModal({
    type: 'popup',
    title,
    height: px2dp(72 + 44 * Math.ceil(offlineTypes.length / 3)) + Screen.safetyHeight,
    content: close => (
      <OptionChips
        items={offlineTypes.map(({ label }) => label)}
        selectIndex={offlineTypes.findIndex(({ value }) => value === chosen?.value)}
        changeTab={(_, index) => {
          close();
          choose(offlineTypes[index]);
        }}
      />
    ),
  });
}
