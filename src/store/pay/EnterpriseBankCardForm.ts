import { makeAutoObservable } from 'mobx';
import { PayCenter } from '../../api/PayCenter';
import type { PictureSlot } from '../../components/pictures/DocumentSlot';
import { CameraMantleType } from '../../enums/AppEnums';
import { PubCardTypeEnum, QMTScope } from '../../enums/SharedEnums';
import { Validator } from '../../model/checks/Validator';
import { DocumentImages } from '../../model/DocumentImages';
import { FormPictures } from '../../model/pictures/FormPictures';
import type { SceneKey } from '../../platform/SceneTable';
import { Toast } from '../../platform/Toast';
import { BankCardPwdHelper } from './BankCardPwdHelper';

/** The purposes of a bank account, by the text on the screen. */
export const accountKinds: Record<string, PubCardTypeEnum> = {
  出款账户: PubCardTypeEnum.PaymentAccount,
  收款账户: PubCardTypeEnum.ReceiveAccount,
  通用账户: PubCardTypeEnum.GenerAccount,
  手续费账户: PubCardTypeEnum.FeeAccount,
};

/** The form that binds a bank account of the enterprise to its wallet. */
export class EnterpriseBankCardForm {
  idCardPositive = '';
  idCardSide = '';
  cardNumber = '';
  /** A key of `accountKinds`. */
  accountKind = '';
  bankName = '';
  bankCode = '';
  bankOrder = '';

  readonly pictures = new FormPictures<EnterpriseBankCardForm>(this);
  readonly slots: PictureSlot<EnterpriseBankCardForm>[] = [
    {
      name: 'idCardPositive',
      bottomTitle: '身份证正面',
      placeHolderImage: DocumentImages.idcard_front,
      cameraMantleType: CameraMantleType.IDCardFront,
      scope: QMTScope.Logon,
    },
    {
      name: 'idCardSide',
      bottomTitle: '身份证反面',
      placeHolderImage: DocumentImages.idcard_back,
      cameraMantleType: CameraMantleType.IDCardBack,
      scope: QMTScope.Logon,
    },
  ];

  constructor() {
    makeAutoObservable(this, { pictures: false, slots: false }, { autoBind: true });
  }

  setBank({ name, BankNo }: { name: string; BankNo: string }) {
    this.bankName = name;
    this.bankCode = BankNo;
  }

  submit(screen?: SceneKey) {
    const { idCardPositive, idCardSide, cardNumber, accountKind, bankName, bankCode, bankOrder } = this;
    if (!idCardPositive) return Toast.fail('请上传身份证正面图片');
    if (!idCardSide) return Toast.fail('请上传身份证反面图片');
    if (!cardNumber) return Toast.fail('请输入银行账号');
    if (!Validator.bankCardNumber(cardNumber)) return;
    if (!accountKind) return Toast.fail('请选择银行卡类型');
    if (!bankName) return Toast.fail('请选择银行卡名称');
    if (!bankOrder) return Toast.fail('请输入开户行银联号');
    return BankCardPwdHelper.addBankCard(
      {
        cardType: 'enterprise',
        cardNumber,
        pubCardType: accountKinds[accountKind],
        openedBankNodeName: bankName,
        openedBankNodeCode: bankOrder,
        idCardPositive,
        idCardSide,
        bankName,
        bankCode,
      },
      screen,
      card => this.pictures.send(PayCenter.getWalletService().addBankCard, card),
    );
  }
}
