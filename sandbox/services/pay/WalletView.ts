import type { WalletView as View } from '../../../src/api/payCenter/WalletViewServiceProxy';
import type { EPayCenterViewNode } from '../../../src/enums/SharedEnums';
import type { Call, Service } from '../../Service';
import { walletOf } from '../../world/wallet';
import { bankPageFor } from './atBank';

const opened = new Set(['浦发', '中信', '农业银行', '宝付']);

export const WalletView: Service = {
  get: {
    /** Where the app goes for a step: to a screen of its own, unless the bank has a page for it. */
    GetView(call: Call<{ payCenterViewNode: EPayCenterViewNode }>): View {
      const { world, caller, input } = call;
      const { channel: walletChannel } = world.settings.wallet;
      const { payCenterViewNode: node } = input;
      const wallet = walletOf(world, caller.enterpriseId);
      const native = (content: string): View => ({ walletChannel, viewType: 'qmt', content });
      if (node === '支付中心管理') return native(!wallet && opened.has(walletChannel) ? '开通' : node);
      if (walletChannel === '宝付')
        return { walletChannel, viewType: 'url', content: bankPageFor(call, node) };
      return native(node === '银行绑卡' && wallet?.password ? '验证支付密码' : node);
    },
  },
};
