/** The browser uses the system's camera, which cannot show an outline. */
export const DocumentCamera = undefined;
