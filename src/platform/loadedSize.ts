import type { ImageLoadEvent } from 'react-native';

/** The size of a picture that has just been loaded. */
export const loadedSize = async ({ nativeEvent: { source } }: ImageLoadEvent, _uri: string) => source;
