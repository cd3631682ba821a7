import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { View } from 'react-native';
import type { DispatchCar } from '../../../api/auth/CarServiceProxy';
import { AppDefaultView, DefaultEnum } from '../../../components/lists/AppDefaultView';
import { SelectComponent } from '../../../components/lists/SelectComponent';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { withUnit } from '../../../model/format/UnitTexts';
import { availableCars } from '../../../store/carrier/availableFleet';

interface Props {
  chooseBack?: (car: DispatchCar, isHeader: boolean) => void;
  /** True: cars. False: trailers. */
  isHeader: boolean;
  /** The chosen driver. His cars come first. */
  driverId?: string;
  /** The order's limit for the age of the car, in years. */
  carAge?: number;
  carTypeName?: string;
  /** The shipper for whom the truck is sent, if it is not the user's own enterprise. */
  shipperId?: string;
}

export function ChooseCar({ chooseBack, isHeader, ...asked }: Props) {
  const load = async ({ search, skip, take }: ListQuery) => ({
    items: await availableCars({ ...asked, isHeader, search, skip, take }),
  });
  return (
    <SelectComponent<DispatchCar>
      title="选择车辆"
      isShowSearchButton
      placeholder="请输入车牌号搜索"
      pageSize={30}
      rowKey={({ carId }) => carId}
      onFetch={load}
      separator={() => null}
      emptyView={() => <AppDefaultView defaultConfig={{ type: DefaultEnum.No_Car }} />}
      chooseBack={car => chooseBack?.(car, isHeader)}
      renderItem={({ plateNumber, carType, carryCapacity }) => (
        <View style={styles.row}>
          <Text style={styles.plate}>{plateNumber}</Text>
          <Text style={styles.type}>{carType}</Text>
          <Text style={styles.capacity}>{withUnit(carryCapacity, '吨')}</Text>
        </View>
      )}
    />
  );
}

const { color } = ThemeColors;

const text = { fontSize: 13, lineHeight: 20 };

const styles = Styles.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  plate: {
    minWidth: 104,
    color: color.text_routine_color,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: 'bold',
  },
  type: { ...text, flex: 1, color: color.text_second_auxiliary_color },
  capacity: { ...text, color: color.text_routine_color, fontVariant: ['tabular-nums'] },
});
