import { registerRootComponent } from 'expo';

// The gallery of interface pieces is a build of its own; the app doesn't hold it.
if (process.env.EXPO_PUBLIC_GALLERY) registerRootComponent(require('./src/app/gallery/Gallery').Gallery);
else require('./src/app/start');
