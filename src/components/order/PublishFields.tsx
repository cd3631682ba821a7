import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { GoodsUnitTypeEnum } from '../../enums/SharedEnums';
import { quantityField } from '../../model/format/quantityField';
import { type PublishUnit, publishUnits } from '../../model/settings/publishUnits';
import { BaseInputText, type BaseInputTextProps, type TypingFilter } from '../forms/CommonRow/BaseInputText';
import { SelectPicker } from '../forms/SelectPicker';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  /** The load. If it is in tonnes or another measure, the user can also offer it by 车. */
  load: { unitType?: GoodsUnitTypeEnum; unitType_Text?: string };
  /** The line above the fields, with the current state. */
  now: string;
  quantity: string;
  price: string;
  unit: PublishUnit;
  /** Such as 元/吨. It may differ from the unit of the quantity. */
  priceUnit: string;
  priceRule: TypingFilter;
  onQuantity: (text: string) => void;
  onPrice: (text: string) => void;
  onUnit: (unit: PublishUnit) => void;
}

/** The fields for the quantity and the price at which a load is offered to drivers. */
export function PublishFields({ load, now, quantity, price, unit, priceUnit, ...props }: Props) {
  const [units, setUnits] = useState<PublishUnit[]>([]);
  useEffect(() => {
    publishUnits(load).then(setUnits);
  }, [load]);

  return (
    <View style={styles.form}>
      <Text style={styles.now}>{now}</Text>
      <View style={styles.row}>
        <Text style={styles.label}>公开数量</Text>
        <NumberField
          placeholder="请输入数量"
          value={quantity}
          {...quantityField(unit.value)}
          onChange={props.onQuantity}
        />
        {units.length ? (
          <View style={styles.picker}>
            <SelectPicker
              title="请选择单位"
              selectedValue={unit.name}
              selectItem={units.map(({ name }) => name)}
              confirmCall={(_, index) => props.onUnit(units[index])}
            />
          </View>
        ) : (
          <Text style={styles.unit}>{unit.name}</Text>
        )}
      </View>
      <View style={styles.row}>
        <Text style={styles.label}>公开价格</Text>
        <NumberField
          placeholder="请输入单价"
          value={price}
          keyboardType="numeric"
          regular={props.priceRule}
          onChange={props.onPrice}
        />
        <Text style={styles.unit}>{priceUnit}</Text>
      </View>
    </View>
  );
}

interface FieldProps extends Pick<BaseInputTextProps, 'keyboardType' | 'regular'> {
  placeholder: string;
  value: string;
  onChange: (text: string) => void;
}

const NumberField = ({ placeholder, value, onChange, ...field }: FieldProps) => (
  <BaseInputText
    accessibilityLabel={placeholder.slice(3)}
    placeholder={placeholder}
    maxLength={11}
    initValue={value}
    onChangeText={onChange}
    customStyle={styles.field}
    {...field}
  />
);

const { color } = ThemeColors;

const styles = Styles.create({
  form: { alignSelf: 'stretch' },
  now: { marginBottom: 4, color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderColor: color.row_line },
  label: { width: 68, color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  field: { height: 44 },
  // Aligns the arrow with the right edge of the row.
  picker: { marginRight: -15 },
  unit: { marginLeft: 8, color: color.text_four_auxiliary_color, fontSize: 13, lineHeight: 20 },
});
