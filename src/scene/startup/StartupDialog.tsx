import type { ReactNode } from 'react';
import { View } from 'react-native';
import { FadeModal } from '../../components/dialogs/FadeModal';
import { Styles } from '../../components/Styles';

/** A dialog in the middle of the screen. The back key does not close it. */
export const StartupDialog = ({ children }: { children: ReactNode }) => (
  <FadeModal visible>
    <View style={styles.veil}>{children}</View>
  </FadeModal>
);

const styles = Styles.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(200,200,200,0.3)',
  },
});
