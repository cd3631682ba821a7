import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useEffect } from 'react';
import { Image, View } from 'react-native';
import type { OurContact } from '../../../api/auth/OurContactServiceServiceProxy';
import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { Styles } from '../../../components/Styles';
import { TestIds } from '../../../components/TestIds';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Validator } from '../../../model/checks/Validator';
import { quantityField } from '../../../model/format/quantityField';
import { showPriceUnitText, showUnitText } from '../../../model/format/UnitTexts';
import { Images } from '../../../model/Images';
import { Router } from '../../../platform/Router';
import type { CarrierShare } from '../../../store/source/CarrierShare';

const { sourcePlanQty, sourcePrice } = TestIds.TestSource;

const peopleIn = (contacts: OurContact[]) =>
  contacts.map(each => ({ name: each.contacts, contactPhone: each.mobileNoA }));

interface Props {
  source?: SourceOrderRecord;
  share: CarrierShare;
  onDelete: () => void;
}

/** Quantity, price and contact for one carrier. */
export const ChosenCarrierCard = observer(({ source, share, onDelete }: Props) => {
  const { carrier, contacts, contactsList } = share;
  const unit = source?.unitType_Text ?? '';

  useEffect(() => {
    if (!share.contactsList) share.getContacts().catch(() => {});
  }, [share]);

  const rows: RowConfig<CarrierShare>[] = [
    {
      ...quantityField(source?.unitType),
      rowType: 'input',
      label: '分配数量',
      name: 'quantity',
      serverName: 'planQty',
      placeholder: '请输入重量',
      maxLength: 12,
      unit: showUnitText(source, unit),
      testID: sourcePlanQty,
      onChange: () => share.balance('quantity'),
    },
    {
      rowType: 'input',
      label: '运输单价',
      name: 'price',
      placeholder: '请输入单价',
      keyboardType: 'numeric',
      maxLength: 9,
      unit: showPriceUnitText(source, `元/${unit}`),
      regular: Validator.numTwo,
      testID: sourcePrice,
      onChange: () => share.balance('price'),
    },
    {
      rowType: 'input',
      label: '预估总价',
      name: 'total',
      placeholder: '请输入预估总价',
      keyboardType: 'numeric',
      maxLength: 20,
      unit: '元',
      regular: Validator.numTwo,
      onChange: () => share.balance('total'),
    },
    {
      rowType: 'picker',
      label: '联系人',
      placeholder: '请选择联系人',
      select: contacts?.contacts ?? '',
      select_a: contacts?.mobileNoA,
      isTwo: true,
      selectItem: contactsList && peopleIn(contactsList),
      loadItems: () => share.getContacts().then(peopleIn),
      emptyShow: '暂无联系人！',
      onChange: (_, position) => share.setContacts(contactsList?.[position]),
      onAdd: () =>
        Router.push('AddUser', {
          carrierInfo: carrier,
          addCallBack: added => share.getContacts(added).catch(() => {}),
        }),
    },
  ];
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.name}>
          {carrier.name}
        </Text>
        <OnceTouch accessibilityLabel={`移除${carrier.name}`} style={styles.delete} onPress={onDelete}>
          <Image source={Images.common.icon_delete_new} style={styles.icon} />
        </OnceTouch>
      </View>
      <CommonRow values={share} array={rows} />
    </View>
  );
});

const styles = Styles.create({
  card: { marginTop: 8, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingLeft: 16 },
  name: {
    flex: 1,
    paddingVertical: 8,
    color: ThemeColors.color.text_routine_color,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: 'bold',
  },
  delete: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 16 },
  icon: { width: 20, height: 20 },
});
