import { observer } from 'mobx-react';
import { Image, type ImageSourcePropType, View } from 'react-native';
import { BasicModuleImages } from './BasicModuleImages';
import { NetWorkStore } from './NetWorkStore';
import { OnceTouch } from './OnceTouch';
import { StylesUtil } from './StylesUtil';
import { Text } from './Text';

export const DefaultEnum = { No_Network: 0, No_Data: 1, CUSTROM: 2 } as const;
export type DefaultEnum = (typeof DefaultEnum)[keyof typeof DefaultEnum];

interface Page {
  image?: ImageSourcePropType;
  title?: string;
  content?: string;
  buttonText?: string;
  onClick?: (() => void) | null;
}

const NO_NETWORK: Page = {
  image: BasicModuleImages.default.no_network,
  title: '网络连接失败',
  content: '请检查您的网络设置或下拉刷新',
};
const NO_DATA: Page = { image: BasicModuleImages.default.no_data, title: '暂无数据' };

/** The page for a failed request. It shows the server's reason, if it gave one, and blames the network only else. */
export const failedPage = (reason: unknown): Page & { type: DefaultEnum } => {
  const title = reason instanceof Error ? '数据加载失败' : (reason as { said?: string } | undefined)?.said;
  if (!title) return { type: DefaultEnum.No_Network };
  return { type: DefaultEnum.CUSTROM, image: NO_NETWORK.image, title, content: '请下拉刷新' };
};

/** The page for an empty list or a failed request. Without a network connection it always says that. */
export const DefaultView = observer(({ defaultConfig }: { defaultConfig: Page & { type?: DefaultEnum } }) => {
  const { image, title, content, buttonText, onClick } = pageOf(defaultConfig);
  return (
    <View style={styles.page}>
      {image && <Image source={image} style={styles.image} resizeMode="contain" />}
      <Text style={styles.title}>{title}</Text>
      {content && <Text style={styles.content}>{content}</Text>}
      {(buttonText || onClick) && (
        <OnceTouch style={styles.reach} onPress={() => onClick?.()}>
          <View style={styles.button}>
            <Text style={styles.buttonText}>{buttonText}</Text>
          </View>
        </OnceTouch>
      )}
    </View>
  );
});

function pageOf({ type, ...custom }: Page & { type?: DefaultEnum }): Page {
  if (!NetWorkStore.isConnected) return NO_NETWORK;
  if (type === DefaultEnum.No_Data) return NO_DATA;
  return type === DefaultEnum.CUSTROM ? custom : NO_NETWORK;
}

const styles = StylesUtil.create({
  page: { width: '100%', alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  image: { width: 130, height: 130 },
  title: { color: '#333333', fontSize: 15 },
  content: { marginTop: 8, color: '#999999', fontSize: 11 },
  reach: { marginTop: 27, paddingVertical: 5 },
  button: {
    width: 100,
    height: 35,
    borderRadius: 17.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFA632',
  },
  buttonText: { color: 'white', fontSize: 13, fontWeight: 'bold' },
});
