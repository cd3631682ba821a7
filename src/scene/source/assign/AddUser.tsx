import { observable } from 'mobx';
import { createRef } from 'react';
import type { AddOurContactInput } from '../../../api/auth/OurContactServiceServiceProxy';
import { ActionButton } from '../../../components/buttons/ActionButton';
import type { Pressable } from '../../../components/buttons/SubmitButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Router } from '../../../platform/Router';
import { LoginStore } from '../../../store/account/LoginStore';
import { addOurContact, onceContact } from '../../../store/source/addOurContact';

interface Props {
  /** The carrier of the new contact. */
  carrierInfo: { id: string; name: string };
  /**
   * Called with the new contact. Without it if the user has left the page, as he may have chosen another contact
   * there.
   */
  addCallBack?: (contact?: AddOurContactInput) => void;
  title?: string;
}

interface Person {
  name: string;
  phone: string;
}

const rows: RowConfig<Person>[] = [
  {
    rowType: 'input',
    label: '联系人',
    name: 'name',
    serverName: 'contacts',
    placeholder: '请输入联系人姓名',
    maxLength: 20,
    isChineseInput: true,
  },
  {
    rowType: 'input',
    label: '联系方式',
    name: 'phone',
    serverName: 'mobileNo',
    placeholder: '请输入联系方式',
    keyboardType: 'number-pad',
    maxLength: 12,
  },
];

export class AddUser extends BaseScreen<Props> {
  private person: Person = observable({ name: '', phone: '' });
  private fields = createRef<CommonRow>();
  private button = createRef<Pressable>();

  private add = () => {
    const { carrierInfo, addCallBack } = this.props;
    return addOurContact(
      carrierInfo,
      this.person,
      () => this.isLeft && addCallBack?.(),
      contact => {
        addCallBack?.(contact);
        Router.pop();
      },
    );
  };

  renderView() {
    const { carrierInfo, addCallBack } = this.props;
    return (
      <>
        <NavigationBar title={this.props.title ?? '添加联系人'} />
        <FormScroll>
          <CommonRow ref={this.fields} submit={this.button} values={this.person} array={rows} />
        </FormScroll>
        <BottomBar>
          <ActionButton
            ref={this.button}
            type="main"
            text="添加"
            form={this.fields}
            subject={`contacts/${LoginStore.userInfo.enterpriseId}/${carrierInfo.id}`}
            input={() => this.person}
            once={() => onceContact(carrierInfo.id, this.person)}
            action={this.add}
            // The contact may have been added although the request failed. So the list is reloaded.
            dealCatch={() => addCallBack?.()}
          />
        </BottomBar>
      </>
    );
  }
}
