import { Dimensions, Platform } from 'react-native';

/** The screens are designed for a phone of this size. */
const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 812;
/** A browser window may be any width; the app keeps the shape of a phone in it. */
const WIDEST_IN_BROWSER = 430;

const window = Dimensions.get('window');

export const SCREEN_WIDTH = Platform.OS === 'web' ? Math.min(window.width, WIDEST_IN_BROWSER) : window.width;
export const SCREEN_HEIGHT = window.height;

const scaled = (scale: number) => (size: number) => Math.round(size * scale * 2) / 2;

const toPixel = scaled(SCREEN_WIDTH / DESIGN_WIDTH);

/** A design size as a layout length on this device. */
export const px2dp = toPixel;

/** The same by the height of the screen, for what may grow with it. */
export const px2dpHeight = scaled(SCREEN_HEIGHT / DESIGN_HEIGHT);

/** A design font size as a font size on this device. */
export const px2sp = toPixel;
