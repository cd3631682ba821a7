/** Bytes received, and bytes expected: 0 or less where the server does not say. */
export type OnProgress = (received: number, total: number) => void;

export const percentOf = (received: number, total: number) => (total > 0 ? (received / total) * 100 : 0);
