import type { WalletView as View } from '../../../src/api/payCenter/WalletViewServiceProxy';
import type { EPayCenterViewNode } from '../../../src/enums/SharedEnums';
import type { Call, Service } from '../../Service';
import { walletOf } from '../../world/wallet';
import { bankPageFor } from './atBank';

const opened = new Set(['浦发', '中信', '农业银行', '宝付']);

export const WalletView: Service = {
  get: {
    /** The page for an action: a screen of the app, or a page of the bank. */
    GetView(call: Call<{ payCenterViewNode: EPayCenterViewNode }>): View {
      const { world, caller, input } = call;
      const { channel: walletChannel } = world.settings.wallet;
      const { payCenterViewNode: node } = input;
      const wallet = walletOf(world, caller.enterpriseId);
      const native = (content: string): View => ({ walletChannel, viewType: 'qmt', content });
      if (node === '支付中心管理') return native(!wallet && opened.has(walletChannel) ? '开通' : node);
      // Payments start in the app and open the bank's page later.
      if (walletChannel === '宝付' && node !== '支付' && node !== '支付通道')
        return { walletChannel, ...bankPageFor(call, node) };
      if (node === '银行绑卡' && wallet?.password) return native('验证支付密码');
      return native(node === '修改支付密码' && !wallet?.password ? '设置支付密码' : node);
    },
  },
};
