import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, ScrollView, View } from 'react-native';
import { BaseScreen } from '../../components/frame/BaseScreen';
import { NavigationBar } from '../../components/frame/NavigationBar';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';
import { Screen } from '../../platform/Screen';
import { AuthStore } from '../../store/auth/AuthStore';
import { type AuthTypeCard, authTypeData } from '../../store/auth/authTypeData';

/** The user chooses a kind of certification. */
export class Auth extends BaseScreen {
  private readonly card = (card: AuthTypeCard) => (
    <OnceTouch
      key={card.title}
      testID={card.testID}
      activeOpacity={0.7}
      style={styles.card}
      onPress={() => AuthStore.openAuthForm(card, { isFromAuth: true })}
    >
      <Image source={card.img} resizeMode="stretch" style={styles.picture} />
      <View style={styles.words}>
        <Text style={styles.title}>{card.title}</Text>
        <Text numberOfLines={3} style={styles.scope}>
          {card.scope}
        </Text>
        <Text style={styles.button}>{card.buttonText}</Text>
      </View>
    </OnceTouch>
  );

  renderView() {
    return (
      <>
        <NavigationBar title="认证类型" />
        <ScrollView contentContainerStyle={styles.cards}>
          {authTypeData()
            .filter(({ show }) => show)
            .map(this.card)}
        </ScrollView>
      </>
    );
  }
}

const WIDTH = Screen.width - 32;

const { color } = ThemeColors;

const styles = Styles.create({
  cards: { paddingVertical: 15, gap: 15, alignItems: 'center' },
  card: { width: -WIDTH, minHeight: 125.5, justifyContent: 'center' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  words: { marginVertical: 8, marginLeft: '44.06%', marginRight: '5.08%' },
  title: { color: color.white_color, fontSize: 17, fontWeight: 'bold' },
  scope: { marginVertical: 4, color: color.white_color, fontSize: 13, fontWeight: 'bold' },
  button: { color: color.white_color, fontSize: 11, fontWeight: 'bold' },
});
