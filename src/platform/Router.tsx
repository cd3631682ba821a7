import {
  CommonActions,
  createNavigationContainerRef,
  DefaultTheme,
  NavigationContainer,
  StackActions,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { SceneOnTop, SceneVisible } from 'qmt-app-basic-module/src/DataChanges';
import { ErrorBoundary } from 'qmt-app-basic-module/src/ErrorBoundary';
import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { SceneRouter } from 'qmt-app-basic-module/src/SceneRouter';
import { type ReactNode, useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';
import { Drawing } from './Drawing';
import { HeldPage } from './HeldPage';
import {
  isSecondPush,
  type ParamsFor,
  placeOnTop,
  type SceneKey,
  type SceneParams,
  type SceneTable,
  sceneComponent,
  type WaitingFor,
} from './SceneTable';
import { Screen } from './Screen';
import { noteWayBack, TouchShield } from './TouchShield';

type Scenes = Record<string, SceneParams | undefined>;

const navigation = createNavigationContainerRef<Scenes>();

let openScenes = 0;

/** Calls before the navigation was ready. */
const waiting: (() => void)[] = [];

const whenReady = (action: () => void) => {
  if (navigation.isReady()) action();
  else waiting.push(action);
};

/** Opens and closes scenes by key. The parameters arrive as the scene's props. */
export const Router = {
  push<Key extends SceneKey>(scene: Key, ...[params]: ParamsFor<Key>) {
    whenReady(() => {
      if (isSecondPush(scene, Router.currentScene)) return;
      // Otherwise an iPhone would open it again when the user comes back.
      Keyboard.dismiss();
      Drawing.begin();
      navigation.dispatch(StackActions.push(scene, params));
    });
  },
  pop() {
    whenReady(() => navigation.canGoBack() && navigation.dispatch(StackActions.pop()));
  },
  /** Closes this scene if it is on top. The user may have left it while a request was running. */
  close(scene: SceneKey) {
    if (Router.currentScene === scene) Router.pop();
  },
  /**
   * Goes back to an open scene, with its old and these new parameters. If it is not open, it replaces the top scene.
   */
  popTo<Key extends SceneKey>(scene: Key, ...[params]: ParamsFor<Key>) {
    whenReady(() => navigation.dispatch(StackActions.popTo(scene, params, { merge: true })));
  },
  replace<Key extends SceneKey>(scene: Key, ...[params]: ParamsFor<Key>) {
    whenReady(() => navigation.dispatch(StackActions.replace(scene, params)));
  },
  reset<Key extends SceneKey>(scene: Key, ...[params]: ParamsFor<Key>) {
    const routes = [{ name: scene, params: params as SceneParams }];
    whenReady(() => navigation.dispatch(CommonActions.reset({ index: 0, routes })));
  },
  /** Leaves the error page. */
  recover: () => Router.replace('MainScreen'),
  /** The top scene now, to check after a request whether the user is still there. */
  here: () =>
    placeOnTop(
      () =>
        (navigation.isReady() ? navigation.getRootState() : undefined)?.routes.map(({ key }) => key) ?? [],
      listener => navigation.addListener('state', listener),
    ),
  get currentScene() {
    return navigation.isReady() ? (navigation.getCurrentRoute()?.name ?? '') : '';
  },
  /** The position of the scene on top: 0 for the first one. */
  get depth() {
    return navigation.isReady() ? (navigation.getRootState()?.index ?? 0) : 0;
  },
};

const Stack = createNativeStackNavigator<Scenes>();

const SceneInSight = ({ children }: { children: ReactNode }) => (
  <SceneOnTop.Provider value={useNavigation().isFocused}>
    <SceneVisible.Provider value={useIsFocused()}>{children}</SceneVisible.Provider>
  </SceneOnTop.Provider>
);

const followScenes = (listener: () => void) => navigation.addListener('state', listener);

/** The second tap of a double tap must not reach the new scene. */
const SceneShield = () => (
  <TouchShield
    page={useSyncExternalStore(followScenes, () => Router.currentScene)}
    below={Screen.statusBarHeight + px2dp(50)}
  />
);

const theme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: '#f5f5f5' } };

/** Creates the component that draws the open scenes. The first scene of the table opens first. */
export function createSceneStack(table: SceneTable, Waiting?: WaitingFor) {
  const scenes = Object.entries(table).map(([key, load]) => {
    const Scene = sceneComponent(load, Waiting);
    return (
      <Stack.Screen key={key} name={key}>
        {({ route }) => (
          <ErrorBoundary onLeave={Router.recover}>
            <SceneInSight>
              <HeldPage below={Screen.statusBarHeight + px2dp(45)}>
                <Scene params={route.params} />
              </HeldPage>
            </SceneInSight>
          </ErrorBoundary>
        )}
      </Stack.Screen>
    );
  });
  return () => (
    <>
      <NavigationContainer
        ref={navigation}
        theme={theme}
        onStateChange={state => {
          const count = state?.routes.length ?? 0;
          if (count < openScenes) SceneRouter.closed++;
          openScenes = count;
        }}
        onReady={() => {
          for (const action of waiting.splice(0)) action();
        }}
      >
        <Stack.Navigator
          screenOptions={{ headerShown: false }}
          // Only a swipe back names its source.
          screenListeners={{ beforeRemove: ({ data }) => data.action.source && noteWayBack() }}
        >
          {scenes}
        </Stack.Navigator>
      </NavigationContainer>
      <SceneShield />
    </>
  );
}
