/** How the kit opens a scene; the app plugs its router in here. */
export const SceneRouter = {
  /** How often a scene or a dialog was closed. */
  closed: 0,
  push: (_scene: string, _params: object) => {},
};
