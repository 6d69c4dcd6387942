import type { ComponentType } from 'react';
import { hasDevHandles } from '@/config/settings';

const address = new URLSearchParams(location.search);

/** Gives journeys and developers a hold on the app; see `handles.ts`. */
export const installDevHandles = async (): Promise<void> => {
  if (hasDevHandles) (await import('./handles')).install(address);
};

/** `?gallery` shows every component of the UI kit in place of the app. */
export const pageOfAddress = async (): Promise<{ default: ComponentType } | undefined> => {
  if (!hasDevHandles || !address.has('gallery')) return undefined;
  return { default: (await import('@/components/gallery/Gallery')).Gallery };
};
