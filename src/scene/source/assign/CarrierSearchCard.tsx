import { View } from 'react-native';
import type { OutsideEnterprise } from '../../../api/auth/EnterpriseServiceProxy';
import { CardButton } from '../../../components/buttons/CardButton';
import type { SubmitButtonProps } from '../../../components/buttons/SubmitButton';
import { CardButtons } from '../../../components/order/CardButtons';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { desensitizationUtil } from '../../../model/format/desensitizationUtil';

const NONE = '——';

interface Props {
  item: OutsideEnterprise;
  isAdded: boolean;
  onAdd: SubmitButtonProps['action'];
}

export const CarrierSearchCard = ({ item, isAdded, onAdd }: Props) => (
  <>
    <View style={styles.card}>
      <Text style={styles.name}>{item.name}</Text>
      <Text style={styles.text}>{item.areaName}</Text>
      <Text style={styles.text}>{item.address || NONE}</Text>
      <Text style={styles.text}>
        {item.contact || NONE} {desensitizationUtil(item.contactPhone) || NONE}
      </Text>
    </View>
    <CardButtons>
      {isAdded ? (
        <View style={styles.added}>
          <Text style={styles.addedText}>已添加</Text>
        </View>
      ) : (
        <CardButton type="main" text="添加" action={onAdd} />
      )}
    </CardButtons>
  </>
);

const { color } = ThemeColors;

const styles = Styles.create({
  card: { marginTop: 8, paddingTop: 16, paddingHorizontal: 16, backgroundColor: 'white' },
  name: {
    marginBottom: 4,
    color: color.text_routine_color,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: 'bold',
  },
  text: { color: color.text_second_auxiliary_color, fontSize: 13, lineHeight: 20 },
  added: { height: 44, justifyContent: 'center', paddingRight: 5 },
  addedText: { color: color.text_four_auxiliary_color, fontSize: 11 },
});
