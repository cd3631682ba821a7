/** In bytes. `total` is 0 or less if the server does not tell the size. */
export type OnProgress = (received: number, total: number) => void;

export const percentOf = (received: number, total: number) => (total > 0 ? (received / total) * 100 : 0);
