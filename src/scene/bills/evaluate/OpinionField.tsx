import { LongText } from '../../../components/forms/LongText';
import { InfoBlock } from '../../../components/order/InfoBlock';
import { Styles } from '../../../components/Styles';
import { ThemeColors } from '../../../components/ThemeColors';

interface Props {
  text: string;
  onChangeText: (text: string) => void;
}

export const OpinionField = (field: Props) => (
  <InfoBlock title="其他意见">
    <LongText {...field} placeholder="您可以在此处填写其他意见" maxLength={150} style={styles.field} />
  </InfoBlock>
);

const styles = Styles.create({
  field: {
    height: 120,
    marginBottom: 8,
    padding: 8,
    borderRadius: 4,
    backgroundColor: ThemeColors.color.bg_line_color,
  },
});
