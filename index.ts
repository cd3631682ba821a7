import { registerRootComponent } from 'expo';
import { AppRoot } from './src/AppRoot';
import { withGallery } from './src/gallery/withGallery';

registerRootComponent(withGallery(AppRoot));
