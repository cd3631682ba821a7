import { observer } from 'mobx-react';
import { View } from 'react-native';
import { MessageButton } from '../../../components/lists/MessageButton';
import { TabSwitchBar } from '../../../components/lists/TabSwitchBar';
import { Styles } from '../../../components/Styles';
import { Screen } from '../../../platform/Screen';
import { MessageStore } from '../../../store/mine/MessageStore';

interface Props {
  tabs: string[];
  onChangeTab: (index: number) => void;
}

/** The top bar with the titles of the two lists and the button for messages. */
export const SeekGoodsHeader = observer(({ tabs, onChangeTab }: Props) => (
  <View style={[{ paddingTop: Screen.statusBarHeight }, styles.bar]}>
    <View style={styles.tabs}>
      <TabSwitchBar tabs={tabs} onChangeTab={onChangeTab} />
    </View>
    <MessageButton showBadge={MessageStore.isShowBadge} />
  </View>
));

const styles = Styles.create({
  bar: { backgroundColor: 'white' },
  // The height of a title bar.
  tabs: { height: 44, justifyContent: 'flex-end' },
});
