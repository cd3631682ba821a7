import { useEffect } from 'react';
import { Router } from '../platform/Router';

export function SplashScene() {
  useEffect(() => Router.reset('LoginScreen', { hello: 'x' }), []);
  return null;
}
