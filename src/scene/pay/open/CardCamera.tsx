import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { memo } from 'react';
import { Image } from 'react-native';
import { Styles } from '../../../components/Styles';
import { PayImages } from '../PayImages';
import { takePhoto } from './takePhoto';

/** The button that reads the number of a bank card from a photo. */
export const CardCamera = memo(({ callBack }: { callBack: (cardNumber: string) => void }) => (
  <OnceTouch accessibilityLabel="拍摄银行卡" style={styles.reach} onPress={() => takePhoto(callBack)}>
    <Image source={PayImages.card_camera} style={styles.icon} />
  </OnceTouch>
));

const styles = Styles.create({
  reach: { height: 46, justifyContent: 'center', marginLeft: -8, paddingLeft: 8, paddingRight: 16 },
  icon: { width: 20, height: 20 },
});
