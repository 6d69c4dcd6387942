/*
 * Offers ready-made requests as chips, and a text field once the chip for other requests is
 * chosen. The chips are held as their translated texts, which is why selection is tested by
 * comparing strings.
 */
import { showToast } from '@/components/dialogs/showToast';
import { Chip, Chips } from '@/components/fields/Chips';
import { t } from '@/i18n/Translations';
import { without } from '@/tools/lists';
import { AnswerField } from '../AnswerField';
import { Warning } from '../explanations';
import { asksMuch, commonRequests } from '../specialRequests';
import { QuestionBody } from './Options';
import type { QuestionProps } from './question';

/**
 * The chip for other requests counts towards this too.
 */
const MOST_REQUESTS = 3;

export const RequestsQuestion = ({ answers: { specialRequest, otherRequest }, change }: QuestionProps) => {
  // Removal is tested first, so a chosen chip can still be taken away when three are held. A
  // fourth choice only shows a message. Taking away the "other" chip hides its field but leaves
  // `otherRequest` as it was.
  const toggle = (request: string) => {
    if (specialRequest.includes(request)) change({ specialRequest: without(specialRequest, request) });
    else if (specialRequest.length < MOST_REQUESTS) change({ specialRequest: [...specialRequest, request] });
    else showToast(t('Tab2_Student.CreateCase.limitedthree'));
  };
  return (
    <QuestionBody>
      <Chips style={{ gap: 12 }}>
        {[...commonRequests(), t('Case.other')].map((request) => (
          <Chip
            key={request}
            label={request}
            isSelected={specialRequest.includes(request)}
            onPress={() => toggle(request)}
          />
        ))}
      </Chips>
      {specialRequest.some(asksMuch) && <Warning tx="Case.requestcontent" />}
      {specialRequest.includes(t('Case.other')) && (
        <AnswerField
          autoFocus
          placeholder={t('Case.other_please_enter')}
          value={otherRequest}
          onChangeText={(text) => change({ otherRequest: text })}
        />
      )}
    </QuestionBody>
  );
};
