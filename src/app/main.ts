/*
 * Runs the start-up steps once on load, then exports the root component.
 */
import { loadFonts } from '@/platform/fonts';
import { App } from './App';
import { installDevHandles, pageOfAddress } from './devHandles';
import { setUpApp } from './setUp';

installDevHandles();
loadFonts();
setUpApp();

export default pageOfAddress() ?? App;
