/** A browser has no protected storage of its own; the page's storage serves the preview. */
export const TokenStorage = {
  read: async (key: string) => localStorage.getItem(key),
  write: async (key: string, token: string) => localStorage.setItem(key, token),
  remove: async (key: string) => localStorage.removeItem(key),
};
