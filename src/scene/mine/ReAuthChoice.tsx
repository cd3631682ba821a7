import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Pressable, StyleSheet, View } from 'react-native';
import { FadeModal } from '../../components/dialogs/FadeModal';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { AuthStore } from '../../store/auth/AuthStore';

/** After a refused certification: mend the papers, or start anew. */
export const ReAuthChoice = observer(() => (
  <FadeModal visible={AuthStore.showReSetAuthModal} onRequestClose={AuthStore.onHiddenAuthModal}>
    <View style={styles.place}>
      <Pressable style={styles.backdrop} accessible={false} onPress={AuthStore.onHiddenAuthModal} />
      <View style={styles.box}>
        <View style={styles.row}>
          <Text style={styles.title}>请选择认证方式</Text>
        </View>
        <OnceTouch style={[styles.row, styles.line]} onPress={() => AuthStore.onModalEvent('revise')}>
          <Text style={styles.choice}>修改认证资料</Text>
        </OnceTouch>
        <OnceTouch style={[styles.row, styles.line]} onPress={() => AuthStore.onModalEvent('new')}>
          <Text style={styles.choice}>重新认证</Text>
        </OnceTouch>
      </View>
    </View>
  </FadeModal>
));

const { color } = ThemeColors;

const styles = Styles.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.3)' },
  box: { width: 260, height: 139, backgroundColor: color.white_color, borderRadius: 5 },
  row: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  line: { borderTopWidth: 1, borderColor: color.bg_line_color },
  title: { color: color.text_four_auxiliary_color, fontSize: 13 },
  choice: { color: color.text_routine_color, fontSize: 15 },
});
