import { Colors } from '@/config/Colors';
import { onHardwareBack } from './hardwareBack';
import type { SupportView } from './supportView';

const element = (tag: string, style: string, textContent = ''): HTMLElement => {
  const made = Object.assign(document.createElement(tag), { textContent });
  made.style.cssText = style;
  return made;
};

/** A plain page over the app, where a provider's own would be. */
export const openSupportView = ({ title, tags, draft }: SupportView): void => {
  if (!globalThis.document) return;
  const page = element(
    'dialog',
    `width: 100%; height: 100%; max-width: none; max-height: none; box-sizing: border-box; border: 0;
     padding: 56px 24px; text-align: center; font: 15px "Noto Sans TC", sans-serif; color: ${Colors.ContentGray}`,
  );
  const leave = element(
    'button',
    'position: absolute; top: 6px; left: 8px; width: 44px; height: 44px; border: 0; outline: 0; background: none; font-size: 26px',
    '×',
  );
  const close = () => {
    stopListening();
    page.remove();
    return true;
  };
  const stopListening = onHardwareBack(close);
  Object.assign(leave, { ariaLabel: '關閉', onclick: close });
  Object.assign(page, { ariaLabel: title, oncancel: () => false });
  page.append(
    leave,
    element('h1', `font-size: 18px; color: ${Colors.DarkGray}`, title),
    element('p', '', tags.join(', ')),
    element('p', '', draft),
  );
  document.body.append(page);
  if (page instanceof HTMLDialogElement) page.showModal();
};
