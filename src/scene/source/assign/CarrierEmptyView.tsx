import { DefaultView, DefaultEnum as KitDefaultEnum } from 'qmt-app-basic-module/src/DefaultView';
import { View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Images } from '../../../model/Images';

/** Shown when no carrier is chosen. */
export const CarrierEmptyView = ({ title = '暂无相关数据' }: { title?: string }) => (
  <View style={styles.place}>
    <DefaultView defaultConfig={{ type: KitDefaultEnum.CUSTROM, image: Images.default.no_data, title }} />
  </View>
);

const styles = Styles.create({ place: { flex: 1, justifyContent: 'center', backgroundColor: 'white' } });
