import { Image, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import type { ETransactionStatus } from '../../../enums/SharedEnums';
import { PayImages } from '../PayImages';

/** The number of finished steps. For all other states it is 1. */
const taken: Partial<Record<ETransactionStatus, number>> = { 处理中: 2, 成功: 3, 失败: 3 };

const results: Partial<Record<ETransactionStatus, string>> = { 成功: '提现成功', 失败: '提现失败' };

export function WithdrawProgressSteps({ step }: { step: ETransactionStatus }) {
  const isFailed = step === '失败';
  const steps = ['发起提现', '处理中', results[step] ?? '提现结果'];
  return (
    <View style={styles.row}>
      {steps.map((text, index) => {
        const isAhead = index >= (taken[step] ?? 1);
        const colour = isAhead ? color.hint : isFailed ? color.warn_color : '#FB8C16';
        const picture = isAhead
          ? PayImages.default_cash_charge_process
          : isFailed && index === 2
            ? PayImages.fail
            : PayImages.success;
        const line = { backgroundColor: colour };
        return (
          <View key={text} style={styles.step}>
            <View style={styles.marks}>
              <View style={[styles.line, index > 0 && line]} />
              <Image source={picture} style={[styles.mark, { tintColor: colour }]} />
              <View style={[styles.line, index < 2 && line]} />
            </View>
            <Text style={styles.text}>{text}</Text>
          </View>
        );
      })}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', alignSelf: 'stretch', marginTop: 24 },
  step: { flex: 1, alignItems: 'center', gap: 8 },
  marks: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  line: { flex: 1, height: 2 },
  mark: { width: 20, height: 20 },
  text: { color: ThemeColors.color.text_second_auxiliary_color, fontSize: 11 },
});
