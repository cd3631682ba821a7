import { createRef } from 'react';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { DividerLine } from '../../../components/DividerLine';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { TabSwitchBar } from '../../../components/lists/TabSwitchBar';
import { SectionTitle } from '../../../components/order/SectionTitle';
import { QualificationImagePicker } from '../../../components/pictures/QualificationImagePicker';
import { Router } from '../../../platform/Router';
import type { SceneKey } from '../../../platform/SceneTable';
import { accountKinds, EnterpriseBankCardForm } from '../../../store/pay/EnterpriseBankCardForm';

const tabs = ['企业账户'];

/** Binds a bank account to the enterprise's wallet, then goes back to `screen`. */
export class AddBankCardTab extends BaseScreen<{ screen?: SceneKey }> {
  private readonly card = new EnterpriseBankCardForm();
  private readonly form = createRef<CommonRow<EnterpriseBankCardForm>>();
  private readonly rows: RowConfig<EnterpriseBankCardForm>[] = [
    {
      rowType: 'input',
      name: 'cardNumber',
      label: '对公账号',
      placeholder: '请输入对公账号',
      maxLength: 30,
      keyboardType: 'number-pad',
    },
    {
      rowType: 'picker',
      name: 'accountKind',
      serverName: 'pubCardType',
      label: '账户类型',
      placeholder: '请选择账户类型',
      selectItem: Object.keys(accountKinds),
    },
    {
      rowType: 'comPicker',
      name: 'bankName',
      label: '开户行',
      placeholder: '请填写账户开户行详细信息',
      callBack: () => Router.push('BankListSelect', { listener: this.card.setBank }),
    },
    {
      rowType: 'input',
      name: 'bankOrder',
      serverName: 'openedBankNodeCode',
      label: '开户行联行号',
      placeholder: '请填写账户开户行联行号信息',
      maxLength: 50,
      keyboardType: 'number-pad',
    },
  ];

  clearData() {
    this.card.pictures.leave();
  }

  renderView() {
    return (
      <>
        <NavigationBar title="添加银行卡" />
        <TabSwitchBar tabs={tabs} />
        <FormScroll>
          <SectionTitle title="证件上传" />
          <QualificationImagePicker pictures={this.card.pictures} imageConfig={this.card.slots} />
          <DividerLine thickness={8} />
          <CommonRow ref={this.form} array={this.rows} values={this.card} />
        </FormScroll>
        <BottomBar>
          <ActionButton
            type="main"
            text="提交"
            form={this.form}
            input={() => this.card}
            subject="bankCard/new"
            action={() => this.card.submit(this.props.screen)}
          />
        </BottomBar>
      </>
    );
  }
}
