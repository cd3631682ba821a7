import { registerRootComponent } from 'expo';
import { withGallery } from './src/gallery/withGallery';
import { startApp } from './src/startApp';

// No logs in a release.
if (!__DEV__) for (const level of ['log', 'warn', 'debug', 'error'] as const) console[level] = () => {};

registerRootComponent(withGallery(startApp));
