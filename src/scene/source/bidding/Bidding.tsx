import { FollowChanges } from 'qmt-app-basic-module/src/DataChanges';
import { createRef } from 'react';
import type { LinkMan } from '../../../api/auth/StaffServiceProxy';
import { AgreementCheck } from '../../../components/AgreementCheck';
import { RoundMainButton } from '../../../components/buttons/RoundMainButton';
import type { Pressable } from '../../../components/buttons/SubmitButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { AgreementTemplateTypeEnums } from '../../../enums/SharedEnums';
import { Validator } from '../../../model/checks/Validator';
import { Router } from '../../../platform/Router';
import { BidForm } from '../../../store/source/BidForm';
import type { Quotation } from './openBidForm';

const peopleIn = (contacts: LinkMan[]) =>
  contacts.map(({ name, mobileNo }) => ({ name, contactPhone: mobileNo }));

export class Bidding extends BaseScreen<Quotation> {
  private form = new BidForm(this.props.item, this.props.again);
  private fields = createRef<CommonRow>();
  private button = createRef<Pressable>();

  fetchData() {
    this.loadContacts();
  }

  private loadContacts = () => {
    if (!this.form.contactsList) this.form.getContacts().catch(() => {});
  };

  private get rows(): RowConfig<BidForm>[] {
    const { priceUnit, contacts, contactsList, getContacts, setContacts } = this.form;
    return [
      {
        rowType: 'input',
        label: '竞价',
        name: 'price',
        placeholder: '请输入竞价金额',
        keyboardType: 'numeric',
        maxLength: 10,
        regular: Validator.numTwo,
        unit: priceUnit,
      },
      {
        rowType: 'picker',
        label: '联系人',
        placeholder: '请选择联系人',
        select: contacts?.name ?? '',
        select_a: contacts?.mobileNo,
        isTwo: true,
        selectItem: contactsList && peopleIn(contactsList),
        loadItems: () => getContacts().then(peopleIn),
        emptyShow: '暂无联系人！',
        onChange: (_, position) => setContacts(contactsList?.[position]),
      },
      {
        rowType: 'input',
        label: '备注',
        name: 'cement',
        serverName: 'comment',
        placeholder: '选填（50字以内）',
        maxLength: 50,
        isChineseInput: true,
        multiline: true,
      },
    ];
  }

  private leave = () => {
    Router.pop();
    this.props.biddingCallBack?.();
  };

  renderView() {
    const { isAgreement, agreenMent, setAgreement, getContacts, seen, submitActionHandler } = this.form;
    return (
      <>
        <NavigationBar title="竞价" />
        <FollowChanges renew={this.loadContacts} />
        <FormScroll>
          <CommonRow ref={this.fields} submit={this.button} values={this.form} array={this.rows} />
          {isAgreement && (
            <AgreementCheck
              TypeId={AgreementTemplateTypeEnums.ShipperPlatformtoCarrierAgreement}
              isChecked={agreenMent}
              clickAgreenMentBack={setAgreement}
              rowStytle={styles.agreement}
            />
          )}
        </FormScroll>
        <BottomBar style={styles.bar}>
          <RoundMainButton
            ref={this.button}
            text="确认"
            buttonStyle={styles.button}
            subject={`bid/${this.props.item.id}`}
            form={this.fields}
            input={() => this.form.input}
            defaults={getContacts}
            seen={seen}
            action={() => submitActionHandler(this.leave)}
          />
        </BottomBar>
      </>
    );
  }
}

const styles = Styles.create({
  agreement: { paddingHorizontal: 16 },
  bar: { backgroundColor: 'transparent' },
  button: { marginVertical: 14 },
});
