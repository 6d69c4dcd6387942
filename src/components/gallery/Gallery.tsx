/*
 * Puts the sections on one scrolling page and gives them a Redux store of their own. Messages and
 * loading states are shown in two ways: the local ones through a ref and a state of this
 * component, the app-wide ones by dispatching to the store.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { Colors } from '@/config/Colors';
import { createAppStore, StoreActions } from '@/net/store';
import { Alerts, type AlertsHandle } from '../dialogs/Alerts';
import { AlertTextReduxWrapper } from '../dialogs/AlertTextReduxWrapper';
import { ProgressDialog } from '../dialogs/ProgressDialog';
import { ProgressDialogReduxWrapper } from '../dialogs/ProgressDialogReduxWrapper';
import { DialogSection } from './DialogSection';
import { FieldSection, OptionSection } from './FieldSection';
import { HeaderSection } from './HeaderSection';
import { IconSection } from './IconSection';
import { MediaSections } from './MediaSections';
import { PickerSection } from './PickerSection';
import { Opener, Section } from './Section';
import { SheetSection } from './SheetSection';
import { LONG_TEXT } from './samples';
import { TextSection } from './TextSection';

/** Every component of the kit in its states, for whoever builds or tests it. */
export const Gallery = () => {
  // The function itself is passed, not its result, so that later renders keep the first store
  // instead of creating a new one.
  const [store] = useState(createAppStore);
  const [isLoading, setIsLoading] = useState(false);
  // The message is started by a call on this handle, not by a prop, so showing it needs no state
  // here.
  const toast = useRef<AlertsHandle>(null);
  // The overlays come after the `ScrollView`, so they don't scroll with it. The two Redux wrappers
  // must be inside the `Provider` to get this store and not one from further up.
  return (
    <Provider store={store}>
      <View style={styles.page}>
        <ScrollView>
          <HeaderSection />
          <TextSection />
          <DialogSection />
          <Section title="提示與載入">
            <Opener word="提示訊息" onPress={() => toast.current?.startAlert('最多可選擇2個科目')} />
            <Opener word="長提示訊息" onPress={() => toast.current?.startAlert(LONG_TEXT)} />
            <Opener word="載入中" onPress={() => setIsLoading(true)} />
            <Opener
              word="全應用訊息"
              onPress={() => store.dispatch(StoreActions.showToastMessage('已加入收藏'))}
            />
            <Opener word="全應用鎖定" onPress={() => store.dispatch(StoreActions.loadingStart())} />
          </Section>
          <SheetSection />
          <PickerSection />
          <OptionSection />
          <FieldSection />
          <MediaSections />
          <IconSection />
        </ScrollView>
        <Alerts ref={toast} />
        <ProgressDialog visible={isLoading} isShowBackground />
        <AlertTextReduxWrapper />
        <ProgressDialogReduxWrapper />
      </View>
    </Provider>
  );
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.white } });
