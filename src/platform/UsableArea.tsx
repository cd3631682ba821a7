import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { Screen } from './Screen';
import { noteTouch } from './TouchShield';

/** Used until the phone reports the real sizes. */
const unknown = {
  frame: { x: 0, y: 0, width: Screen.width, height: Screen.height },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** The part of the screen for the app: without Android's buttons and without the keyboard. */
export const UsableArea = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics ?? unknown}>
    <SafeAreaView edges={Screen.isIOS ? [] : ['bottom']} style={styles.area}>
      <KeyboardAvoidingView behavior="padding" style={styles.area}>
        <View style={styles.area} onStartShouldSetResponderCapture={noteTouch}>
          {children}
        </View>
      </KeyboardAvoidingView>
    </SafeAreaView>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({ area: { flex: 1 } });
