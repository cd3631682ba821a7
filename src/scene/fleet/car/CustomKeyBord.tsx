import { useState } from 'react';
import { Image, TouchableOpacity, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Images } from '../../../model/Images';

/** A plate starts with its province; letters that look like digits are not in use. */
const provinces = ['京津冀鲁晋蒙辽吉黑沪', '苏浙皖闽赣豫鄂湘粤桂', '渝川贵云藏陕甘琼新宁', '青港澳台'];
const characters = ['1234567890', 'QWERTYUP', 'ASDFGHJKL', 'ZXCVBNM'];
const ofTrailer = [...characters.slice(0, -1), 'ZXCVBNM挂'];

interface Props {
  maxLength: number;
  /** The plate of a trailer may end in 挂. */
  isGua?: boolean;
  callback: (plate: string[]) => void;
}

/** The keyboard for number plates. */
export function CustomKeyBord({ maxLength, isGua, callback }: Props) {
  const [inputs, setInputs] = useState<string[]>([]);
  const rows = !inputs.length ? provinces : isGua ? ofTrailer : characters;

  const selectPlate = (key: string) =>
    setInputs(typed => (typed.length < maxLength ? [...typed, key] : typed));

  return (
    <View style={styles.board}>
      <View style={styles.bar}>
        <Text accessibilityLabel="已输入的车牌号" style={styles.plate}>
          {inputs.join('')}
        </Text>
        <TouchableOpacity accessibilityRole="button" style={styles.finish} onPress={() => callback(inputs)}>
          <Text style={styles.finishText}>完成</Text>
        </TouchableOpacity>
      </View>
      {rows.map((row, at) => (
        <View key={row} style={[styles.row, at === rows.length - 1 && styles.last]}>
          {[...row].map(key => (
            <TouchableOpacity
              key={key}
              accessibilityRole="button"
              style={styles.key}
              onPress={() => selectPlate(key)}
            >
              <View style={styles.face}>
                <Text style={styles.letter}>{key}</Text>
              </View>
            </TouchableOpacity>
          ))}
          {at === rows.length - 1 && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel="删除"
              style={styles.delete}
              onPress={() => setInputs(typed => typed.slice(0, -1))}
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

const styles = Styles.create({
  board: { paddingHorizontal: 4, paddingBottom: 8, backgroundColor: '#EFEFEF' },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 44 },
  plate: { color: color.text_routine_color, fontSize: 17, fontWeight: 'bold', letterSpacing: 1 },
  finish: { position: 'absolute', right: -4, height: 44, justifyContent: 'center', paddingHorizontal: 16 },
  finishText: { color: color.main_color, fontSize: 15, fontWeight: 'bold' },
  row: { flexDirection: 'row', justifyContent: 'center' },
  last: { justifyContent: 'flex-start' },
  // A finger may miss the face of a key by the gap around it.
  key: { width: '10%', height: 46, paddingHorizontal: 3, paddingVertical: 4 },
  delete: { width: '20%', height: 46, marginLeft: 'auto', paddingHorizontal: 3, paddingVertical: 4 },
  face: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: color.white_color,
  },
  grey: { backgroundColor: color.off },
  letter: { color: color.text_routine_color, fontSize: 17 },
  backspace: { width: 24, height: 24 },
});
