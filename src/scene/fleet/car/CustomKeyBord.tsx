import { useEffect, useState } from 'react';
import { Image, Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Images } from '../../../model/Images';
import { autoHeight, autoWidth, scaleSize } from './autoSize';

/** A plate starts with the province. The letters I and O are not used, because they look like digits. */
const provinces = ['京津冀鲁晋蒙辽吉黑沪', '苏浙皖闽赣豫鄂湘粤桂', '渝川贵云藏陕甘琼新宁', '青港澳台'];
const characters = ['1234567890', 'QWERTYUP', 'ASDFGHJKL', 'ZXCVBNM'];
const ofTrailer = [...characters.slice(0, -1), 'ZXCVBNM挂'];

interface Props {
  /** The plate in the form. If the user deletes all that he has typed, the old one comes back. */
  plate: string;
  maxLength: number;
  /** The vehicle is a trailer. Its plate may end with 挂. */
  isGua?: boolean;
  /** Called after each key, so that the form always contains what the user sees. */
  callback: (plate: string) => void;
  onEnd: () => void;
}

export function CustomKeyBord({ plate, maxLength, isGua, callback, onEnd }: Props) {
  const [oldPlate] = useState(plate);
  const [typed, setTyped] = useState('');
  // The phone's own keyboard would stay open below this one.
  useEffect(Keyboard.dismiss, []);
  const rows = !typed ? provinces : isGua ? ofTrailer : characters;

  const change = (next: string) => {
    setTyped(next);
    callback(next || oldPlate);
  };

  return (
    <View style={styles.board}>
      <View style={styles.bar}>
        <Text accessibilityLabel="已输入的车牌号" style={[styles.plate, colors.text]}>
          {typed}
        </Text>
        <TouchableOpacity accessibilityRole="button" style={styles.finish} onPress={onEnd}>
          <Text style={[styles.finishText, colors.finish]}>完成</Text>
        </TouchableOpacity>
      </View>
      {rows.map((row, at) => (
        <View key={row} style={[styles.row, at === rows.length - 1 && styles.last]}>
          {[...row].map(key => (
            <TouchableOpacity
              key={key}
              accessibilityRole="button"
              style={styles.key}
              onPress={() => typed.length < maxLength && change(typed + key)}
            >
              <View style={styles.face}>
                <Text style={[styles.letter, colors.text]}>{key}</Text>
              </View>
            </TouchableOpacity>
          ))}
          {at === rows.length - 1 && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel="删除"
              style={[styles.key, styles.delete]}
              onPress={() => change(typed.slice(0, -1))}
            >
              <View style={[styles.face, styles.grey]}>
                <Image source={Images.common.backspace} style={styles.backspace} />
              </View>
            </TouchableOpacity>
          )}
        </View>
      ))}
    </View>
  );
}

const { color } = ThemeColors;

const colors = Styles.create({
  finish: { color: color.main_color },
  text: { color: color.text_routine_color },
});

// The touch area includes the gap between the keys.
const keyHeight = autoHeight(70) + autoHeight(18);

const styles = StyleSheet.create({
  board: { paddingHorizontal: autoWidth(10), paddingBottom: autoHeight(12), backgroundColor: '#EFEFEF' },
  bar: { alignItems: 'center', justifyContent: 'center', height: keyHeight },
  plate: { fontSize: scaleSize(30), fontWeight: 'bold', letterSpacing: 1 },
  finish: {
    position: 'absolute',
    right: -autoWidth(10),
    height: keyHeight,
    justifyContent: 'center',
    paddingLeft: autoWidth(30),
    paddingRight: autoWidth(28),
  },
  finishText: { fontSize: scaleSize(30), fontWeight: 'bold' },
  row: { flexDirection: 'row', justifyContent: 'center' },
  last: { justifyContent: 'flex-start' },
  key: { width: '10%', height: keyHeight, alignItems: 'center', justifyContent: 'center' },
  delete: { width: '20%', marginLeft: 'auto' },
  face: {
    width: autoWidth(60),
    height: autoHeight(70),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: color.white_color,
  },
  grey: { width: autoWidth(140), backgroundColor: color.off },
  letter: { fontSize: scaleSize(36) },
  backspace: { width: autoWidth(48), height: autoWidth(48) },
});
