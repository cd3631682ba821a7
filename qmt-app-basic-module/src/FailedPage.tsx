import { RefreshControl, ScrollView, View } from 'react-native';
import { DefaultView, failedPage } from './DefaultView';
import { NetWorkStore } from './NetWorkStore';
import { RefreshRow } from './RefreshRow';
import { StylesUtil } from './StylesUtil';

/** Shown in place of a page that could not be loaded. The user pulls it down to try again. */
export function FailedPage({ onRefresh, reason }: { onRefresh: () => void; reason?: unknown }) {
  const pull = () => {
    NetWorkStore.tellAnew();
    onRefresh();
  };
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      refreshControl={<RefreshControl refreshing={false} onRefresh={pull} />}
    >
      <RefreshRow refreshing={false} onRefresh={pull} />
      <View style={styles.middle}>
        <DefaultView defaultConfig={failedPage(reason)} />
      </View>
    </ScrollView>
  );
}

const styles = StylesUtil.create({
  page: { flex: 1, width: '100%', backgroundColor: 'white' },
  content: { flexGrow: 1 },
  middle: { flex: 1, justifyContent: 'center' },
});
