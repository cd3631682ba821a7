import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import type { PayType } from '../../api/bill/BankCardServiceProxy';
import type { ModalConfig } from '../../components/dialogs/ModalConfig';
import { OptionChips } from '../../components/OptionChips';
import { Screen } from '../../platform/Screen';

/** The dialog in which the way of an offline payment is chosen. */
export const payModeSheet = (
  title: string,
  payTypes: PayType[],
  /** The one that was chosen before. */
  chosen: PayType | undefined,
  choose: (payType: PayType) => void,
): ModalConfig => ({
  type: 'popup',
  title,
  height: px2dp(72 + 44 * Math.ceil(payTypes.length / 3)) + Screen.safetyHeight,
  content: close => (
    <OptionChips
      items={payTypes.map(({ label }) => label)}
      selectIndex={payTypes.findIndex(({ value }) => value === chosen?.value)}
      changeTab={(_, index) => {
        close();
        choose(payTypes[index]);
      }}
    />
  ),
});
