import { View } from 'react-native';
import { Styles } from '../Styles';
import type { DialogBodyProps } from './DialogBodyProps';

export function CustomBody({ content, height }: DialogBodyProps) {
  return <View style={[styles.box, { height }]}>{content}</View>;
}

const styles = Styles.create({
  box: { width: 320, borderRadius: 5, overflow: 'hidden', backgroundColor: 'white' },
});
