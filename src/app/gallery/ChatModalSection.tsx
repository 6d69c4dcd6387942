/*
 * Puts four chatroom modals behind buttons so that they can be opened without a chatroom. Three of
 * them are opened through a ref's openModal, while the course fee modal is driven by state and
 * shows as long as showsFees is true. The modals are mounted from the start and the refs start as
 * null, hence the optional calls.
 */
import { useRef, useState } from 'react';
import type { ModalHandle } from '@/components/layers/useModalHandle';
import { ModalLessonFeeDetail } from '@/pages/apply/courseRules/ModalLessonFeeDetail';
import {
  ModalChatroomPhoneSave,
  type PhoneSheetHandle,
} from '@/pages/confirmcase/phone/ModalChatroomPhoneSave';
import {
  ModalChatroomRenewalApply,
  ModalChatroomRenewalDetail,
} from '@/pages/confirmcase/renewal/RenewalSheets';
import { Opener, Section } from './Section';

/** Modals about chatrooms that no page opens yet. */
export const ChatModalSection = () => {
  const detail = useRef<ModalHandle>(null);
  const offer = useRef<ModalHandle>(null);
  const phone = useRef<PhoneSheetHandle>(null);
  // Both cancel and confirm run closeFees, so either answer just hides the modal.
  const [showsFees, setShowsFees] = useState(false);
  const closeFees = () => setShowsFees(false);
  // Opens the sheet first, then asks the same handle to add the contact. The second ?. is needed
  // because addContact is optional on the handle.
  const saveContact = () => {
    phone.current?.openModal();
    phone.current?.addContact?.();
  };
  return (
    <Section title="Chatroom modals">
      <Opener word="Renewal" onPress={() => detail.current?.openModal()} />
      <Opener word="Renewal offer" onPress={() => offer.current?.openModal()} />
      <Opener word="Course fees" onPress={() => setShowsFees(true)} />
      <Opener word="Save a contact" onPress={saveContact} />
      <ModalChatroomRenewalDetail ref={detail} />
      <ModalChatroomRenewalApply ref={offer} />
      <ModalLessonFeeDetail modalVisible={showsFees} cancel={closeFees} confirm={closeFees} />
      <ModalChatroomPhoneSave ref={phone} phoneNumber="61000001" otherName="Alex" />
    </Section>
  );
};
