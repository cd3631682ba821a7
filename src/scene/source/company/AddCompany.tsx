import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { createRef } from 'react';
import { Keyboard, View } from 'react-native';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { AddressMapPage } from '../../../components/map/AddressMapPage';
import { Styles } from '../../../components/Styles';
import { TestIds } from '../../../components/TestIds';
import type { Area } from '../../../model/addressAreas';
import { Validator } from '../../../model/checks/Validator';
import { AuthFieldSettingStore } from '../../../model/settings/AuthFieldSettingStore';
import { CommonRequest } from '../../../model/settings/CommonRequest';
import { GlobalDataUtils } from '../../../model/settings/GlobalDataUtils';
import { LogisticsSettingStore } from '../../../model/settings/LogisticsSettingStore';
import { Router } from '../../../platform/Router';
import { Screen } from '../../../platform/Screen';
import { AddCompanyStore } from '../../../store/source/AddCompanyStore';
import type { SourceSide } from '../../../store/source/SourceSide';
import { ContactsButton } from './ContactsButton';

interface Props {
  /** The side of the load, pickup or delivery, that gets the new record. */
  side: SourceSide;
  /** 1 adds a contact person to the chosen company, 2 an address. Without it, a new company is added. */
  addType?: 1 | 2;
}

const titles = { 0: '添加单位', 1: '添加联系人', 2: '添加联系地址' };

interface State {
  /** The height of the keyboard for an input in the map page. The form moves up by this height. */
  lift: number;
}

export class AddCompany extends BaseScreen<Props, State> {
  state: State = { lift: 0 };
  private form = new AddCompanyStore(this.props.side, this.props.addType);
  private rows = createRef<CommonRow>();
  private map = createRef<AddressMapPage>();
  private isPageTyping = false;

  fetchData() {
    if (!GlobalDataUtils.getArea().length) CommonRequest.download_city();
    const keyboard = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
        if (this.isPageTyping) this.setState({ lift: endCoordinates.height });
      }),
      Keyboard.addListener('keyboardDidHide', () => this.setState({ lift: 0 })),
    ];
    this.endWhenLeft(...keyboard.map(listener => () => listener.remove()));
  }

  private chooseArea = (area: Area) => {
    this.form.setArea(area);
    this.map.current?.showArea(...this.form.areaNames);
  };

  /** Moves the map to the address. Waits until the keyboard has closed. */
  private showAddress = () => {
    this.isPageTyping = false;
    const timer = setTimeout(() => {
      const { address, areaNames } = this.form;
      this.map.current?.show([address, areaNames[0]].join());
    }, 1000);
    this.endWhenLeft(() => clearTimeout(timer));
  };

  private get array(): RowConfig<AddCompanyStore>[] {
    const { addType, hasPerson, hasAddress, areaNames, setContactInfo } = this.form;
    const { IdCardNo, PhoneNumber, AreaName } = AuthFieldSettingStore;
    return [
      {
        rowType: 'input',
        name: 'companyName',
        label: this.props.side.type === 'receivor' ? '收货单位' : '提货单位',
        serverName: 'name',
        placeholder: '请输入单位名称',
        maxLength: 50,
        isChineseInput: true,
        editable: !addType,
      },
      {
        rowType: 'input',
        name: 'certificateNum',
        label: '证件号',
        serverName: 'idCardNo',
        placeholder: '请输入企业统一社会信用代码或个人证件号码',
        maxLength: 20,
        autoCapitalize: 'characters',
        regular: Validator.creditCodeNoTip,
        hideRow: !IdCardNo.isRequired,
        editable: !addType,
      },
      {
        rowType: 'input',
        name: 'companyConect',
        label: '联系人姓名',
        serverName: 'person.name',
        placeholder: '请输入联系人姓名',
        maxLength: 20,
        isChineseInput: true,
        editable: !hasPerson,
        endView: !hasPerson && <ContactsButton onChoose={setContactInfo} />,
      },
      {
        rowType: 'input',
        name: 'companyPhone',
        label: '联系人电话',
        serverName: 'person.mobileNo',
        placeholder: '请输入联系人电话',
        keyboardType: 'number-pad',
        maxLength: PhoneNumber.maxLength || 20,
        regular: AuthFieldSettingStore.getInputIngPhoneRegExp(),
        hideRow: !PhoneNumber.isRequired,
        editable: !hasPerson,
      },
      {
        rowType: 'pickerAddr',
        label: '地区',
        serverName: 'areaName',
        placeholder: '请选择',
        select: areaNames,
        testID: TestIds.TestSource.address,
        hideRow: !AreaName.isRequired,
        editable: !hasAddress,
        onChange: this.chooseArea,
      },
      {
        rowType: 'input',
        name: 'shortAddress',
        label: '地址简称',
        serverName: 'addressAbbreviation',
        placeholder: '3-9个汉字的地址简称',
        maxLength: 9,
        regular: Validator.shortAddress,
        isChineseInput: true,
        hideRow: !LogisticsSettingStore.isShowShortArea,
        editable: !hasAddress,
        onBlurText: this.showAddress,
      },
    ];
  }

  renderView() {
    const { form } = this;
    const { lift } = this.state;
    return (
      <View style={[styles.scene, lift > 0 && { marginTop: Screen.statusBarHeight + px2dp(5) }]}>
        <NavigationBar title={titles[form.addType ?? 0]} />
        <View style={[styles.scene, lift > 0 && { marginTop: px2dp(68) - lift }]}>
          <CommonRow ref={this.rows} values={form} array={this.array} />
          {AuthFieldSettingStore.AreaName.isRequired && (
            <AddressMapPage
              ref={this.map}
              names={form.areaNames}
              onPick={form.pick}
              onKeyboard={isOpen => {
                this.isPageTyping = isOpen;
              }}
            />
          )}
        </View>
        <BottomBar>
          <ActionButton
            type="main"
            text="添加"
            form={this.rows}
            subject={form.subject}
            input={() => form}
            once={form.once}
            action={() => form.add(isComplete => isComplete && Router.pop())}
          />
        </BottomBar>
      </View>
    );
  }
}

const styles = Styles.create({ scene: { flex: 1 } });
