/** A browser has no swipe of its own that could close a scene. */
export const useNoSwipe = () => {};
