import { observer } from 'mobx-react';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { DispathStore } from '../../../store/carrier/DispathStore';

interface Props {
  /** Aligns the text with the value of the row for the driver. */
  isIndented?: boolean;
}

/**
 * The driver's income of this month. For the next driver, the line stays empty until his income is known. Otherwise the
 * rows below would move under the finger.
 */
export const DriverProceeds = observer(({ isIndented }: Props) => {
  const { driverProceedsOutput, areProceedsKnown } = DispathStore;
  if (!driverProceedsOutput) return null;
  const { walletAmount, offonlineAmount, oilcardAmount } = driverProceedsOutput;
  const amounts = [
    walletAmount && `余额收款${walletAmount}元`,
    offonlineAmount && `线下收款${offonlineAmount}元`,
    oilcardAmount && `油卡收款${oilcardAmount}元`,
  ].filter(Boolean);
  if (!amounts.length) return null;
  return (
    <Text style={[styles.line, isIndented && styles.indented]}>
      {areProceedsKnown ? `该司机当月在平台：${amounts.join(' ')}` : ' '}
    </Text>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  line: {
    paddingVertical: 9,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: color.row_line,
    backgroundColor: 'white',
    color: color.text_four_auxiliary_color,
    fontSize: 11,
    lineHeight: 16,
  },
  indented: { paddingLeft: 96 },
});
