/*
 * Triggers messages in two ways: by calling showToast directly, and by dispatching to the store,
 * which needs a react-redux Provider above. The last button dispatches loadingStart, and this
 * section dispatches nothing that ends it.
 */
import { useDispatch } from 'react-redux';
import { showToast } from '@/components/dialogs/showToast';
import { StoreActions } from '@/net/store';
import { Opener, Section } from './Section';
import { LONG_TEXT } from './samples';

export const ToastSection = () => {
  const dispatch = useDispatch();
  return (
    <Section title="提示與載入">
      <Opener word="提示訊息" onPress={() => showToast('最多可選擇2個科目')} />
      <Opener word="長提示訊息" onPress={() => showToast(LONG_TEXT)} />
      <Opener word="全應用訊息" onPress={() => dispatch(StoreActions.showToastMessage('已加入收藏'))} />
      <Opener word="全應用鎖定" onPress={() => dispatch(StoreActions.loadingStart())} />
    </Section>
  );
};
