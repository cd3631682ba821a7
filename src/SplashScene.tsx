/** Shown until the app knows whether the user is logged in. */
export const SplashScene = () => null;
