/** A browser page cannot close itself, so an empty page replaces it. */
export const exitApp = () => location.replace('/closed.html');
