/*
 * Collects the help pages in a map from screen name to a function that returns the page's
 * component. The keys are the names that other code navigates to, as the fee guide does with
 * TutorCasePriceTable, so renaming one means changing its callers too.
 */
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

/** Questions and answers, guides, feedback and support. */
export const helpScreens = {
  // The value is a function returning the component, not the component itself, so the import is
  // read only when that function runs.
  StudentQA: () => StudentQA,
  TutorQA: () => TutorQA,
  FeedBackPage: () => FeedBackPage,
  AboutUs: () => AboutUs,
  // Three names share one page, which chooses its bot by the user's role and not by the name that
  // opened it.
  BeforeLoginCSSupportPage: () => CSSupportChatBotPage,
  TutorCSSupportPage: () => CSSupportChatBotPage,
  StudentCSSupportPage: () => CSSupportChatBotPage,
  FAQMain: () => FAQMain,
  CustomWebPage: () => CustomWebPage,
  StudentMatchFlowInstruction: () => StudentMatchFlowInstruction,
  TutorMatchFlowInstruction: () => TutorMatchFlowInstruction,
  TutorFeeInstruction: () => TutorFeeInstruction,
  TutorCasePriceTable: () => TutorCasePriceTable,
  TutorPlatformInstruction: () => TutorPlatformInstruction,
  TutorTeachingInstruction: () => TutorTeachingInstruction,
};
