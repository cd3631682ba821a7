import { Screen } from '../../../platform/Screen';

/** The screen size in the design of the keyboard for plates. */
const WIDTH = 750;
const HEIGHT = 1334;

const scale = Math.min((2 * Screen.width) / WIDTH, (2 * Screen.height) / HEIGHT);

const whole = (size: number) => (size < 1 ? (Screen.isIOS ? 0.5 : 1) : Math.ceil(size));

export const scaleSize = (size: number) => Math.round(size * scale + 0.5) / 2 + 1;

export const autoWidth = (size: number) => whole((size * Screen.width) / WIDTH);

export const autoHeight = (size: number) => whole((size * Screen.height) / HEIGHT);
