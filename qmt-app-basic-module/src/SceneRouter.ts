/** Opens a scene. The app sets `push` to its router. */
export const SceneRouter = {
  /** Counts closed scenes, tabs and dialogs. `OnceTouch` allows the next press when it grows. */
  closed: 0,
  push: (_scene: string, _params: object) => {},
};
