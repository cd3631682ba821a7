/** A page cannot close itself; it gives way to one that runs nothing. */
export const exitApp = () => location.replace('/closed.html');
