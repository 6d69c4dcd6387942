import '@/platform/polyfills';
import { registerRootComponent } from 'expo';
import { loadFonts } from '@/platform/fonts';
import { holdSplash } from '@/platform/splash';
import { App } from './App';
import { installDevHandles, pageOfAddress } from './devHandles';
import { setUpApp } from './setUp';

installDevHandles();
holdSplash();
loadFonts();
setUpApp();
registerRootComponent(pageOfAddress() ?? App);
