/*
 * Shows the pickers for instruments and languages and the sheet for certificate images, each
 * driven through a ref. The two pickers take their value and setter at each opening, and the
 * button words show what came back. The image sheet works with fixed file paths, so no photo
 * library is involved.
 */
import { useRef, useState } from 'react';
import {
  ModalCertUploadMaxThree,
  type ModalCertUploadMaxThreeHandle,
} from '@/components/media/ModalCertUploadMaxThree';
import { ModalLanguageList, ModalMusicList, type SkillPickerHandle } from '@/components/pickers/SkillPickers';
import { t } from '@/i18n/Translations';
import { Opener, Section } from './Section';

export const SkillSection = () => {
  const music = useRef<SkillPickerHandle>(null);
  const languages = useRef<SkillPickerHandle>(null);
  const images = useRef<ModalCertUploadMaxThreeHandle>(null);
  // A list, because its picker is opened with isMultiSelect and a limit of 2. The language below
  // is a single string, as that picker is opened without the flag.
  const [instruments, setInstruments] = useState(['piano']);
  const [language, setLanguage] = useState('');
  const pickInstruments = () =>
    music.current?.openModal({
      title: t('TutorMusicEditPage.selectInst'),
      isMultiSelect: true,
      maxSize: 2,
      value: instruments,
      setValue: setInstruments,
    });
  // The free text is 'japanese' at each opening, whatever was chosen before; only value follows
  // the state.
  const pickLanguage = () =>
    languages.current?.openModal({
      title: t('TutorLanguageEditPage.selectLan'),
      otherValue: 'japanese',
      value: language,
      setValue: setLanguage,
    });
  return (
    <Section title="樂器、語言和證書">
      <Opener word={`兩種樂器 ${instruments.join(' ')}`} onPress={pickInstruments} />
      <Opener word={`一種語言 ${language}`} onPress={pickLanguage} />
      <Opener word="最多三張圖片" onPress={() => images.current?.storeImage('file:///a.png', 'University')} />
      <ModalMusicList ref={music} />
      <ModalLanguageList ref={languages} showOther />
      <ModalCertUploadMaxThree
        ref={images}
        openCertModal={(examType) => images.current?.storeImage('file:///IMG_20240101_0001.JPG', examType)}
        upload={() => images.current?.closeModal()}
      />
    </Section>
  );
};
