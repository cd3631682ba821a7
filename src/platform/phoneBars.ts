import { StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** What the phone's own bars cover, above and below. One that has not told it yet is taken for an iPhone with a notch. */
export const phoneBars = initialWindowMetrics?.insets ?? { top: StatusBar.currentHeight ?? 44, bottom: 34 };
