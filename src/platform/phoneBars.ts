import { StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/**
 * The height of the phone's own bars. Until the phone reports them, these are the sizes of an iPhone with a notch. If
 * the app starts before Android has its window, the status bar has a height of 0.
 */
export const phoneBars = initialWindowMetrics?.insets ?? { top: StatusBar.currentHeight || 44, bottom: 34 };
