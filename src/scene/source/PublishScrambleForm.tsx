import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { ReOpenScrambleInput } from '../../api/bill/ScrambleServiceProxy';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { BaseInputText, type TypingFilter } from '../../components/forms/CommonRow/BaseInputText';
import { SelectPicker } from '../../components/forms/SelectPicker';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import type { GoodsUnitTypeEnum } from '../../enums/SharedEnums';
import { Validator } from '../../model/checks/Validator';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { showUnitNameText } from '../../model/format/UnitTexts';
import { getEnumsByType } from '../../model/settings/getEnumsByType';

export type Reopening = Omit<ReOpenScrambleInput, 'sourceOrderId'>;

interface Props {
  currentOrder: SourceOrderRecord;
  /** Told of the values at once, and of every edit. */
  onChange: (value: Reopening) => void;
}

/** The unit under which the source is shown, with its value. */
const shownUnit = ({ unitName, unitType, unitType_Text, ...order }: SourceOrderRecord) =>
  unitName || !order.publishUnitType_Text
    ? { name: unitName || unitType_Text || '', value: unitType }
    : { name: order.publishUnitType_Text, value: order.publishUnitType };

/** How much drivers may take of a source whose scramble was closed, and for how much. */
export function PublishScrambleForm({ currentOrder, onChange }: Props) {
  const { scramblePlanQty, unitPrice, unitType, unitType_Text, publishQty, adPrice } = currentOrder;
  const [quantity, setQuantity] = useState(scramblePlanQty ?? '0');
  const [price, setPrice] = useState(String(unitPrice ?? ''));
  const [unit, setUnit] = useState(() => shownUnit(currentOrder));
  const [units, setUnits] = useState<{ name: string; value: string }[]>([]);

  useEffect(() => {
    getEnumsByType('GoodsUnitTypeEnum').then(all => setUnits(all ?? []));
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's function is new at each drawing
  useEffect(() => {
    onChange({
      price: Number(price),
      publishQty: quantity,
      publishUnitType: unit.value as GoodsUnitTypeEnum,
    });
  }, [price, quantity, unit]);

  const sourceUnit = showUnitNameText(currentOrder, unitType_Text);
  const offered =
    unitType === 'ton' || unitType === 'square'
      ? units.filter(({ name, value }) => name === unitType_Text || value === 'cube')
      : [];
  return (
    <View style={styles.form}>
      <Text style={styles.now}>
        {`当前承运数量及单价：${publishQty ?? 0}${sourceUnit}，${adPrice ?? ''}元/${sourceUnit}`}
      </Text>
      <View style={styles.row}>
        <Text style={styles.label}>公开数量</Text>
        <NumberField
          placeholder="请输入数量"
          value={String(quantity)}
          regular={NumberFormatRules.estimateWeightNumber}
          onChange={setQuantity}
        />
        {offered.length ? (
          <SelectPicker
            title="请选择单位"
            selectedValue={unit.name}
            selectItem={offered.map(({ name }) => name)}
            confirmCall={(_, index) => setUnit(offered[index] as typeof unit)}
          />
        ) : (
          <Text style={styles.unit}>{unit.name}</Text>
        )}
      </View>
      <View style={styles.row}>
        <Text style={styles.label}>公开价格</Text>
        <NumberField placeholder="请输入单价" value={price} regular={Validator.numTwo} onChange={setPrice} />
        <Text style={styles.unit}>元/{sourceUnit}</Text>
      </View>
    </View>
  );
}

interface FieldProps {
  placeholder: string;
  value: string;
  regular: TypingFilter;
  onChange: (text: string) => void;
}

const NumberField = ({ placeholder, value, regular, onChange }: FieldProps) => (
  <BaseInputText
    accessibilityLabel={placeholder.slice(3)}
    placeholder={placeholder}
    keyboardType="numeric"
    maxLength={11}
    initValue={value}
    regular={regular}
    onChangeText={onChange}
    customStyle={styles.field}
  />
);

const { color } = ThemeColors;

const styles = Styles.create({
  form: { alignSelf: 'stretch' },
  now: { marginBottom: 4, color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderColor: color.row_line },
  label: { width: 68, color: color.text_second_auxiliary_color, fontSize: 13 },
  field: { height: 44 },
  unit: { marginLeft: 8, color: color.text_four_auxiliary_color, fontSize: 13 },
});
