import { AboutUs } from './AboutUs';
import { FeedBackPage } from './feedback/FeedBackPage';
import { StudentMatchFlowInstruction, TutorMatchFlowInstruction } from './guides/MatchFlowInstructions';
import { TutorCasePriceTable } from './guides/TutorCasePriceTable';
import { TutorFeeInstruction } from './guides/TutorFeeInstruction';
import { TutorPlatformInstruction } from './guides/TutorPlatformInstruction';
import { TutorTeachingInstruction } from './guides/TutorTeachingInstruction';
import { StudentQA, TutorQA } from './questions/QAPages';
import { CSSupportChatBotPage, FAQMain } from './web/ChatBotPages';
import { CustomWebPage } from './web/CustomWebPage';

/** Questions and answers, guides, feedback and support, by the name of their screen. */
export const helpScreens = {
  StudentQA: () => StudentQA,
  TutorQA: () => TutorQA,
  FeedBackPage: () => FeedBackPage,
  AboutUs: () => AboutUs,
  CSSupportChatBotPage: () => CSSupportChatBotPage,
  FAQMain: () => FAQMain,
  CustomWebPage: () => CustomWebPage,
  StudentMatchFlowInstruction: () => StudentMatchFlowInstruction,
  TutorMatchFlowInstruction: () => TutorMatchFlowInstruction,
  TutorFeeInstruction: () => TutorFeeInstruction,
  TutorCasePriceTable: () => TutorCasePriceTable,
  TutorPlatformInstruction: () => TutorPlatformInstruction,
  TutorTeachingInstruction: () => TutorTeachingInstruction,
};
