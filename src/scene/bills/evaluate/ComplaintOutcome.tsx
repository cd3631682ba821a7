import { InfoBlock } from '../../../components/order/InfoBlock';
import { InfoLine } from '../../../components/order/InfoLine';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';

interface Props {
  title: string;
  state?: string;
  reason?: string;
}

/** The platform's decision about a complaint. */
export const ComplaintOutcome = ({ title, state, reason }: Props) => (
  <InfoBlock
    title={
      <>
        {title}
        <Text style={styles.state}>{state}</Text>
      </>
    }
  >
    <InfoLine title="处理原因" value={reason || '暂无'} />
  </InfoBlock>
);

const styles = Styles.create({ state: { color: ThemeColors.color.warn_color } });
