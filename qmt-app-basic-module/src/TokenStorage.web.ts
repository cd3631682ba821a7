/** A browser has no protected storage. */
export const TokenStorage = {
  read: async (key: string) => localStorage.getItem(key),
  write: async (key: string, token: string) => localStorage.setItem(key, token),
  /** Keeps a newer token, which another browser tab may have stored. */
  remove: async (key: string, token: string) => {
    if (localStorage.getItem(key) === token) localStorage.removeItem(key);
  },
};
