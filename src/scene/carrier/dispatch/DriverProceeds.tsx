import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { DispathStore } from '../../../store/carrier/DispathStore';

interface Props {
  /** The text stands below the row of the driver, and other rows follow. */
  isInForm?: boolean;
}

/** The driver's income of this month. */
export const DriverProceeds = observer(({ isInForm }: Props) => {
  const { walletAmount, offonlineAmount, oilcardAmount } = DispathStore.driverProceedsOutput ?? {};
  const amounts = [
    walletAmount && `余额收款${walletAmount}元`,
    offonlineAmount && `线下收款${offonlineAmount}元`,
    oilcardAmount && `油卡收款${oilcardAmount}元`,
  ].filter(Boolean);
  if (!amounts.length && !isInForm) return null;
  return (
    <View style={styles.place}>
      <Text style={[styles.line, isInForm && styles.inForm]}>
        {amounts.length ? `该司机当月在平台：${amounts.join(' ')}` : ''}
      </Text>
    </View>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  // Android ignores this on a text.
  place: { pointerEvents: 'none' },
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
  // The income comes later than the driver. There is always room for its two lines: otherwise the rows below would move
  // under the finger. The room begins inside the row of the driver, and covers the line below it.
  inForm: {
    minHeight: 40,
    marginTop: -9,
    paddingTop: 0,
    paddingBottom: 7,
    paddingLeft: 96,
  },
});
