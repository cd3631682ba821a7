import type { ImageSourcePropType } from 'react-native';

/** Adds the type that `require` lacks for pictures. */
export const pictureTable = <Name extends string>(files: Record<Name, ImageSourcePropType>) => files;
