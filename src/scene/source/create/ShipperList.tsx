import { View } from 'react-native';
import { AuthApi } from '../../../api/AuthApi';
import type { AgentShipper } from '../../../api/auth/EnterpriseServiceProxy';
import { SelectComponent } from '../../../components/lists/SelectComponent';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';

interface Props {
  chooseBack: (shipper: AgentShipper) => void;
}

/** The shippers for whom the user can publish. */
export const ShipperList = ({ chooseBack }: Props) => (
  <SelectComponent<AgentShipper>
    title="选择货主"
    placeholder="请输入货主信息搜索"
    onFetch={({ search, skip, take }) => AuthApi.getEnterpriseService().getAgentShipper(search, skip, take)}
    renderItem={({ enterPriseName, certificationRole }) => (
      <View style={styles.item}>
        <Text style={styles.name}>{enterPriseName}</Text>
        <Text style={styles.role}>{certificationRole}</Text>
      </View>
    )}
    chooseBack={chooseBack}
  />
);

const { color, size } = ThemeColors;

const styles = Styles.create({
  item: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, color: color.text_routine_color, fontSize: size.text, lineHeight: 20 },
  role: { color: color.text_second_auxiliary_color, fontSize: size.auxiliary },
});
