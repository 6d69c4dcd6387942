import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/config/Colors';
import { Modals } from '../layers/Modals';
import { SheetHeader, type SheetHeaderProps } from '../sheets/Sheet';

export interface PickerPageProps extends SheetHeaderProps {
  isVisible: boolean;
  /** Called by the phone's back button. */
  cancel: () => void;
  children: ReactNode;
}

/** A picker on the whole screen, with the header of a sheet. While it fades out it still shows its last content. */
export const PickerPage = ({ isVisible, cancel, children, ...header }: PickerPageProps) => {
  const shown = useRef(children);
  if (isVisible) shown.current = children;
  return (
    <Modals
      isVisible={isVisible}
      cancel={cancel}
      cancelable={false}
      backgroundColor={Colors.white}
      backgroundColorEdge={Colors.white}
      label={header.title}
    >
      <View style={styles.page}>
        <SheetHeader {...header} />
        {shown.current}
      </View>
    </Modals>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, width: '100%' } });
