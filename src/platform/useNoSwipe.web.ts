/** In a browser, no swipe closes a scene. */
export const useNoSwipe = () => {};
