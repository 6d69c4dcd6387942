import { Platform, View, type ViewProps } from 'react-native';

/**
 * A picture that tells something, which `aria-label` names for screen readers. They read it like a text: with the button
 * around it, or else by itself. Without a name it is skipped. Phones would leave out the view and its name if it weren't
 * `accessible`, but on Android that would take it out of the button.
 */
export const NamedPicture = (props: ViewProps) => (
  <View
    role="img"
    accessible={Platform.OS === 'ios' && Boolean(props['aria-label'])}
    collapsable={false}
    {...props}
  />
);
