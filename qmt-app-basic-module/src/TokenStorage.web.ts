/** A browser has no protected storage of its own; the page's storage serves the preview. */
export const TokenStorage = {
  read: async (key: string) => localStorage.getItem(key),
  write: async (key: string, token: string) => localStorage.setItem(key, token),
  /** Another tab may have logged in since: its token stays. */
  remove: async (key: string, token: string) => {
    if (localStorage.getItem(key) === token) localStorage.removeItem(key);
  },
};
