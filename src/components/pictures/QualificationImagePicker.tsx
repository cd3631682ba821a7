import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { View } from 'react-native';
import type { FormPictures } from '../../model/pictures/FormPictures';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { DocumentSlot, type PictureSlot } from './DocumentSlot';

interface Props<Form extends object> {
  pictures: FormPictures<Form>;
  imageConfig: readonly PictureSlot<Form>[];
  /** Hides the title if there are no pictures. */
  isNotShowTitle?: boolean;
  /** Lets the user choose between a paper certificate and an IC card. */
  isSupportCardZ?: boolean;
  /** True if the IC card is chosen. */
  cardZStatus?: boolean;
  cardZCallBack?: (isCardZ: boolean) => void;
}

/** The fields for all pictures of a certification form. */
export const QualificationImagePicker = observer(
  <Form extends object>({
    pictures,
    imageConfig,
    isNotShowTitle,
    isSupportCardZ,
    cardZStatus = false,
    cardZCallBack,
  }: Props<Form>) => (
    <View style={styles.block}>
      {!(isNotShowTitle && !imageConfig.length) && (
        <View style={styles.head}>
          <Text style={styles.title}>资质上传</Text>
          {isSupportCardZ && (
            <OnceTouch style={styles.switch} onPress={() => cardZCallBack?.(!cardZStatus)}>
              <Text style={styles.switchText}>切换{cardZStatus ? '本证' : '卡证'}</Text>
            </OnceTouch>
          )}
        </View>
      )}
      <View style={styles.slots}>
        {imageConfig.map(slot => (
          <DocumentSlot key={slot.name} pictures={pictures} slot={slot} />
        ))}
      </View>
    </View>
  ),
);

const { color } = ThemeColors;

const styles = Styles.create({
  block: { paddingHorizontal: 16, backgroundColor: color.white_color },
  head: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    zIndex: 1,
    pointerEvents: 'box-none',
  },
  title: { color: color.text_routine_color, fontSize: 15, fontWeight: 'bold' },
  // Above the button that deletes the picture below, whose touch area begins in the text. It ends where that icon begins.
  switch: {
    alignSelf: 'flex-start',
    height: 38,
    justifyContent: 'center',
    marginRight: -16,
    paddingTop: 10,
    paddingHorizontal: 16,
  },
  switchText: { color: color.main_color, fontSize: 13, fontWeight: 'bold' },
  slots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
