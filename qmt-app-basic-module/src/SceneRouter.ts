/** Opens a scene. The app sets `push` to its router. */
export const SceneRouter = {
  /** How often a scene or a dialog was closed. */
  closed: 0,
  push: (_scene: string, _params: object) => {},
};
