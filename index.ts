import { registerRootComponent } from 'expo';
import { withGallery } from './src/gallery/withGallery';
import { startApp } from './src/startApp';

// Diagnostics stay on the developer's machine.
if (!__DEV__) for (const level of ['log', 'warn', 'debug', 'error'] as const) console[level] = () => {};

registerRootComponent(withGallery(startApp));
