import { memo, useRef } from 'react';
import { View } from 'react-native';
import { ButtonStyles } from '../../../components/buttons/ButtonStyles';
import { PressButton } from '../../../components/buttons/PressButton';
import { AlertModal } from '../../../components/dialogs/ModalSet';
import { pressFor } from '../../../components/frame/pressFor';
import { Styles } from '../../../components/Styles';
import { ThemeColors } from '../../../components/ThemeColors';
import type { CreateSourceStore } from '../../../store/source/CreateSourceStore';

/** Calculates the distance between the two addresses. */
export const DistanceButton = memo(({ form }: { form: CreateSourceStore }) => {
  const modal = useRef<AlertModal>(null);
  const estimate = async () => {
    const mayOpen = pressFor('distance');
    await form.distance.measure();
    const { value } = form.distance;
    if (!value || !mayOpen()) return;
    const { thruway, routine } = value;
    modal.current?.showModal({
      title: '距离估算',
      content: `高速优先 ${thruway || '暂无'}\n不走高速 ${routine || '暂无'}`,
      submitText: '知道了',
    });
  };
  return (
    <View style={styles.row}>
      <PressButton
        text="距离"
        reach={styles.reach}
        look={ButtonStyles.cardButtonAuxiliary}
        style={styles.face}
        textStyle={ButtonStyles.maxAuxiliaryText}
        onClick={estimate}
      />
      <AlertModal ref={modal} />
    </View>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  row: { alignItems: 'flex-end', paddingRight: 16, backgroundColor: 'white' },
  reach: { paddingVertical: 6 },
  face: { width: 64, borderColor: color.main_color },
});
