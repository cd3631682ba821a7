import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { View } from 'react-native';
import type { DispatchDriver } from '../../../api/auth/DriverServiceProxy';
import { Badge } from '../../../components/Badge';
import { DriverScore } from '../../../components/fleet/DriverScore';
import { AppDefaultView, DefaultEnum } from '../../../components/lists/AppDefaultView';
import { SelectComponent } from '../../../components/lists/SelectComponent';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { availableDrivers } from '../../../store/carrier/availableFleet';

interface Props {
  chooseBack?: (driver: DispatchDriver) => void;
  /** The chosen car or trailer. Its drivers come first and are marked. */
  plateNumber?: string;
  isHeader?: boolean;
  /** The order's minimum of driving experience, in years. */
  driveAge?: number;
  /** The shipper for whom the truck is sent, if it is not the user's own enterprise. */
  shipperId?: string;
}

export function ChooseDriver({ chooseBack, isHeader = true, ...asked }: Props) {
  const { plateNumber } = asked;
  const load = async ({ search, skip, take }: ListQuery) => ({
    items: await availableDrivers({ ...asked, isHeader, search, skip, take }),
  });
  return (
    <SelectComponent<DispatchDriver>
      title="选择司机"
      isShowSearchButton
      placeholder="请输入司机姓名搜索"
      pageSize={30}
      rowKey={({ driverId }) => driverId}
      onFetch={load}
      separator={() => null}
      emptyView={() => <AppDefaultView defaultConfig={{ type: DefaultEnum.No_Driver }} />}
      isChosen={driver => !!plateNumber && driver.plateNumber === plateNumber}
      chooseBack={chooseBack}
      renderItem={({ driverName, drivinglicenceType, phoneA, socre }) => (
        <>
          <View style={styles.line}>
            <Text style={styles.name}>{driverName}</Text>
            <Badge text={drivinglicenceType} />
          </View>
          <View style={styles.line}>
            <Text style={styles.text}>{phoneA}</Text>
            <DriverScore score={socre} />
          </View>
        </>
      )}
    />
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, color: color.text_routine_color, fontSize: 15, lineHeight: 22, fontWeight: 'bold' },
  text: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
});
