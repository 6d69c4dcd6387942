import '@/platform/polyfills';
import { registerRootComponent } from 'expo';
import { holdSplash } from '@/platform/splash';
import { Root } from './Root';

holdSplash();
registerRootComponent(Root);
