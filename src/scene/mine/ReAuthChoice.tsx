import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Backdrop } from '../../components/dialogs/Backdrop';
import { ChoiceList } from '../../components/dialogs/ChoiceList';
import { FadeModal } from '../../components/dialogs/FadeModal';
import { Styles } from '../../components/Styles';
import { AuthStore } from '../../store/auth/AuthStore';

/** After a refused certification, the user can correct it or start a new one. */
export const ReAuthChoice = observer(() => (
  <FadeModal visible onRequestClose={AuthStore.onHiddenAuthModal}>
    <Backdrop onPress={AuthStore.onHiddenAuthModal}>
      <View style={styles.box}>
        <ChoiceList
          title="请选择认证方式"
          choices={[
            ['修改认证资料', () => AuthStore.onModalEvent('revise')],
            ['重新认证', () => AuthStore.onModalEvent('new')],
          ]}
        />
      </View>
    </Backdrop>
  </FadeModal>
));

const styles = Styles.create({ box: { width: 260, borderRadius: 5, backgroundColor: 'white' } });
