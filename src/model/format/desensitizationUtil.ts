/** Hides the middle of a phone number. */
export const desensitizationUtil = (text?: string) => (text ? `${text.slice(0, 3)}****${text.slice(7)}` : '');
