import { Dimensions, Platform } from 'react-native';

/** The screens are designed for a phone of this size. */
const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 812;
/** In a wide browser window the app stays as narrow as a phone. */
const WIDEST_IN_BROWSER = 430;

const window = Dimensions.get('window');

export const SCREEN_WIDTH = Platform.OS === 'web' ? Math.min(window.width, WIDEST_IN_BROWSER) : window.width;
export const SCREEN_HEIGHT = window.height;

const scaled = (scale: number) => (size: number) => Math.round(size * scale * 2) / 2;

const toPixel = scaled(SCREEN_WIDTH / DESIGN_WIDTH);

/** Converts a length from the design to this device. */
export const px2dp = toPixel;

/** Scales by the height of the screen, not by its width. */
export const px2dpHeight = scaled(SCREEN_HEIGHT / DESIGN_HEIGHT);

/** Converts a font size from the design to this device. */
export const px2sp = toPixel;

/** Texts grow with the size that the phone's owner has set, up to this factor. Above it, the screens have no room. */
export const LARGEST_TEXT = 1.4;
