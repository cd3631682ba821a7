import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useRef } from 'react';
import { Image, View } from 'react-native';
import type { ConsignmentProgress } from '../../../api/bill/ConsignmentServiceProxy';
import { getImageUrl, ImageFileType } from '../../../api/Files';
import { EnlargeImageModal } from '../../../components/pictures/EnlargeImageModal';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { DateUtil } from '../../../model/format/DateUtil';

interface Props {
  item: ConsignmentProgress['items'][number];
  /** The newest step has a darker text. */
  isFirstItem: boolean;
  notLastItem: boolean;
}

/** One step in the progress of a waybill. */
export function ProgressNodeItem({ item, isFirstItem, notLastItem }: Props) {
  const viewer = useRef<EnlargeImageModal>(null);
  const { nodeName, nodeTime, describe, remark, refuseReason, attachs } = item;
  const pictures = (attachs ?? '').split(',').filter(Boolean);
  const dark = isFirstItem && styles.dark;
  return (
    <View style={styles.row}>
      <View style={styles.rail}>
        <View style={[styles.line, isFirstItem && styles.fromHere, !notLastItem && styles.toHere]} />
        <View style={[styles.dot, isFirstItem && styles.current]} />
      </View>
      <View style={styles.texts}>
        <View style={styles.head}>
          <Text style={[styles.text, styles.name, isFirstItem && styles.currentName]}>{nodeName}</Text>
          <Text style={[styles.time, dark]}>{DateUtil.serviceTimeConvertTimeWithoutSecond(nodeTime)}</Text>
        </View>
        {!!describe && <Text style={[styles.text, refuseReason ? styles.dark : dark]}>{describe}</Text>}
        {!!remark && <Text style={[styles.text, styles.remark]}>{remark}</Text>}
        {pictures.length > 0 && (
          <View style={styles.pictures}>
            {pictures.map(id => (
              <OnceTouch
                key={id}
                accessibilityLabel="查看图片"
                onPress={() =>
                  viewer.current?.setEnlargeImgUrl(getImageUrl(ImageFileType.Normal, id, 'source'))
                }
              >
                <Image
                  source={{ uri: getImageUrl(ImageFileType.Normal, id, 'icon') }}
                  style={styles.picture}
                />
              </OnceTouch>
            ))}
          </View>
        )}
      </View>
      <EnlargeImageModal ref={viewer} />
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', paddingRight: 16, backgroundColor: 'white' },
  rail: { width: 40, paddingLeft: 8, alignItems: 'center' },
  line: { position: 'absolute', top: 0, bottom: 0, left: 23, width: 1, backgroundColor: color.off },
  fromHere: { top: 26 },
  toHere: { bottom: 'auto', height: 26 },
  dot: { width: 8, height: 8, marginTop: 22, borderRadius: 4, backgroundColor: color.hint },
  current: {
    width: 14,
    height: 14,
    marginTop: 19,
    borderRadius: 7,
    borderWidth: 3,
    borderColor: '#FFE5C2',
    backgroundColor: color.main_color,
  },
  texts: { flex: 1, gap: 4, paddingTop: 16, paddingBottom: 12 },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  text: { color: color.text_four_auxiliary_color, fontSize: 13, lineHeight: 20 },
  name: { flexShrink: 1 },
  currentName: { color: color.main_color, fontSize: 15, fontWeight: 'bold' },
  time: { color: color.text_four_auxiliary_color, fontSize: 11, lineHeight: 20 },
  dark: { color: color.text_routine_color },
  remark: { color: color.card_color_unit },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 4 },
  picture: { width: 72, height: 72, borderRadius: 4, backgroundColor: color.bg_line_color },
});
