import { registerRootComponent } from 'expo';
import './src/platform/SharedScripts';
import { AppRoot } from './src/AppRoot';
import { withGallery } from './src/gallery/withGallery';

// Diagnostics stay on the developer's machine.
if (!__DEV__) for (const level of ['log', 'warn', 'debug', 'error'] as const) console[level] = () => {};

registerRootComponent(withGallery(AppRoot));
