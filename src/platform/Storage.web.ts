export const Storage = {
  read: async (key: string) => localStorage.getItem(key),
  write: async (key: string, text: string) => localStorage.setItem(key, text),
  remove: async (key: string) => localStorage.removeItem(key),
};
