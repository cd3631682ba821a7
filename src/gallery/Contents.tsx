/*
 * Lists the entries of pages as menu rows, where pressing a row pushes its key as a scene, so each
 * key must also be registered in the scene stack.
 */
import { ScrollView } from 'react-native';
import { NavigationBar } from '../components/frame/NavigationBar';
import { MenuRow } from '../components/MenuRow';
import { Router } from '../platform/Router';
import type { SceneKey } from '../platform/SceneTable';
import { pages } from './pages';

export function Contents() {
  return (
    <>
      <NavigationBar title="组件陈列" showGoBack={false} />
      <ScrollView>
        {Object.entries(pages).map(([key, { title }]) => (
          <MenuRow key={key} title={title} status={key} onPress={() => Router.push(key as SceneKey)} />
        ))}
      </ScrollView>
    </>
  );
}
