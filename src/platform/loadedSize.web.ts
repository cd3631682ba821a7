import { Image, type ImageLoadEvent } from 'react-native';

/** The browser's event does not contain the size. It does not load the picture again. */
export const loadedSize = (_: ImageLoadEvent, uri: string) =>
  new Promise<{ width: number; height: number }>(tell => {
    Image.getSize(uri, (width, height) => tell({ width, height }));
  });
