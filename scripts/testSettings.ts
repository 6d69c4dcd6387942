/** For Vitest, which calls `setup` before it starts the tests' workers. */
export { loadSettings as setup } from './settings';
