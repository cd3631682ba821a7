/** The browser takes photos with the system's own camera, over which nothing can be drawn. */
export const DocumentCamera = undefined;
