import { observer } from 'mobx-react';
import { View } from 'react-native';
import { AgreementCheck } from '../../components/AgreementCheck';
import { ReasonInputView } from '../../components/dialogs/ReasonInputView';
import { PublishFields } from '../../components/order/PublishFields';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { AgreementTemplateTypeEnums } from '../../enums/SharedEnums';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { priceText, showPriceUnitText, showUnitNameText, whole } from '../../model/format/UnitTexts';
import { CarrierOrderStore } from '../../store/carrier/CarrierOrderStore';

/**
 * The dialog before an action on a carrier order: a question, or a form. `CarrierOrderStore` sends the action.
 * `hideModal` closes the dialog.
 */
export const CarrierOrderActionDialog = observer(({ hideModal }: { hideModal: () => void }) => {
  const { currentOrder: order, type, isPublished } = CarrierOrderStore;
  if (!order) return null;
  if (type === 'refuse')
    return (
      <ReasonInputView
        title="拒绝理由"
        content="请输入拒绝理由"
        reason={CarrierOrderStore.inputText}
        onChangeText={CarrierOrderStore.setInputText}
      />
    );
  if (type === 'public') return isPublished ? <Offer /> : <NewOffer />;
  if (type === 'over')
    return (
      <Text style={styles.text}>
        该订单状态将被强制转换为 "<Text style={styles.state}>完结</Text>"
        状态，已经派车的货物将继续执行，订单剩余物资将不可安排调度。{'\n'}确定要进行完结操作吗？
      </Text>
    );
  const { ShipperPlatformtoCarrierAgreement, PlatformCarrierAgreement } = AgreementTemplateTypeEnums;
  return (
    <View>
      <Text style={styles.question}>确定接受该订单吗？</Text>
      {order.agreementStatus === 'used' && (
        <AgreementCheck
          TypeId={
            order.assignMode === 'assign' ? ShipperPlatformtoCarrierAgreement : PlatformCarrierAgreement
          }
          isChecked={CarrierOrderStore.agreenMent}
          clickAgreenMentBack={CarrierOrderStore.setAgreenMent}
          viewAgreenMentBack={hideModal}
        />
      )}
    </View>
  );
});

/** The quantity and price that drivers can no longer take after the order is closed for them. */
const Offer = observer(() => {
  const { scramblePlanQty, scrambleResidueQty, publicPrice } = CarrierOrderStore.currentOrder ?? {};
  const unit = CarrierOrderStore.publishUnit.name;
  const offer = `共${scramblePlanQty || 0}${unit}(剩余${scrambleResidueQty || 0}${unit})`;
  return (
    <Text style={styles.text}>
      {`公开数据：${offer}${whole`，${priceText(publicPrice, `元/${unit}`)}`}\n关闭抢单信息后，司机不能继续抢单`}
    </Text>
  );
});

const NewOffer = observer(() => {
  const { currentOrder: order, inputText, publishQty, publishUnit } = CarrierOrderStore;
  if (!order) return null;
  const { planQty, containTaxPrice, unitType_Text, freightUnit_Text } = order;
  const quantity = `${planQty || 0}${showUnitNameText(order, unitType_Text)}`;
  const price = priceText(containTaxPrice, showPriceUnitText(order, freightUnit_Text));
  return (
    <PublishFields
      load={order}
      now={`当前承运数量及单价：${quantity}${whole`，${price}`}`}
      quantity={publishQty}
      price={inputText}
      unit={publishUnit}
      priceUnit={`元/${publishUnit.name}`}
      priceRule={NumberFormatRules.moneyNumber}
      onQuantity={CarrierOrderStore.setInputTextNum}
      onPrice={CarrierOrderStore.setInputText}
      onUnit={CarrierOrderStore.setPublishUnit}
    />
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  text: { color: color.text_routine_color, fontSize: 13, lineHeight: 22 },
  state: { color: color.warn_color, fontWeight: 'bold' },
  question: { textAlign: 'center', color: color.text_routine_color, fontSize: 13, lineHeight: 22 },
});
