/** How the kit opens a scene; the app plugs its router in here. */
export const SceneRouter = {
  push: (_scene: string, _params: object) => {},
};
