/** Shows nothing while the start finds out whether somebody is logged in. */
export const SplashScene = () => null;
