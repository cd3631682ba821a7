/*
 * Offers a menu row for each payment scene and hands the scene made-up card data as its
 * parameters. Results come back in two ways: the scanner calls a setter that it got as a
 * parameter, while the password dialog is opened through a ref and answers with a promise. Both
 * results appear as the status of their row.
 */
import { useRef, useState } from 'react';
import { MenuRow } from '../components/MenuRow';
import { Router } from '../platform/Router';
import { PayPasswordModal } from '../scene/pay/password/PayPasswordModal';
import { Page } from './Page';

/**
 * Both card scenes spread this object into their parameters. The const assertion keeps accountType
 * as the literal 'personal' instead of a plain string.
 */
const card = { accountType: 'personal', cardNum: '6217002390001234668', name: '薛晓燕' } as const;
const phone = '13800000001';

/** Payment scenes and widgets that no screen of the app opens yet. */
export function PayScenes() {
  const [number, setNumber] = useState('');
  // What the password dialog answered. Only whether it is empty matters: any text shows 密码正确, and
  // a missing answer is stored as an empty text, which clears the status.
  const [digest, setDigest] = useState('');
  // Empty until the dialog is mounted, hence the optional call in the row above it.
  const password = useRef<PayPasswordModal>(null);
  return (
    <Page title="银行卡与支付管理">
      <MenuRow
        title="扫描银行卡"
        status={number}
        onPress={() => Router.push('BankCardOcr', { callBack: setNumber })}
      />
      <MenuRow
        title="填写银行卡信息"
        onPress={() => Router.push('BankCardInfo', { param: { ...card, bankCode: 'CCB' } })}
      />
      <MenuRow
        title="验证手机号"
        onPress={() =>
          Router.push('VerifyPhoneNumber', {
            param: { ...card, phone, cardType: '中国建设银行', code: 'CCB' },
          })
        }
      />
      <MenuRow title="审核中" onPress={() => Router.push('CardExaminingPage')} />
      <MenuRow title="支付管理" onPress={() => Router.push('PayManager')} />
      <MenuRow
        title="支付密码弹窗"
        status={digest && '密码正确'}
        onPress={async () => setDigest((await password.current?.showPwdModal()) ?? '')}
      />
      <PayPasswordModal ref={password} pwdTips="提现金额5000元" />
    </Page>
  );
}
