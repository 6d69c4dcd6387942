import '@/platform/polyfills';
import { registerRootComponent } from 'expo';
import { loadFonts } from '@/platform/fonts';
import { holdSplash } from '@/platform/splash';
import { App } from './App';
import { setUpApp } from './setUp';

holdSplash();
loadFonts();
setUpApp();
registerRootComponent(App);
