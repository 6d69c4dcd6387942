import type { Handler } from '../handlers';
import type { HttpRoutes } from '../http';
import { accountHandlers } from './account';
import { accountSettingHandlers } from './accountSettings';
import { cancellingHandlers } from './cancelling';
import { caseListHandlers } from './caseLists';
import { caseHandlers } from './cases';
import { chatHandlers } from './chat';
import { confirmingHandlers } from './confirming';
import { controlRoutes } from './control';
import { couponHandlers } from './coupons';
import { courseMediaRoutes } from './courseMedia';
import { courseHandlers } from './courses';
import { emailLinkHandlers, emailLinkRoutes } from './emailLinks';
import { fileHandlers, fileRoutes } from './files';
import { geocodingRoutes } from './geocoding';
import { guideRoutes } from './guides';
import { helpHandlers, helpRoutes } from './help';
import { homePictureRoutes } from './homePictures';
import { lessonHandlers } from './lessons';
import { offerRoutes } from './offers';
import { phonesRoutes } from './phones';
import { postHandlers, postRoutes } from './posts';
import { profileHandlers } from './profiles';
import { promotionPictureRoutes } from './promotionPictures';
import { rewardHandlers } from './rewards';
import { signUpHandlers } from './signUp';
import { similarTutorHandlers } from './similarTutors';
import { startUpRoutes } from './startUp';
import { tutorDiscoveryHandlers } from './tutorDiscovery';
import { tutorMediaHandlers, tutorMediaRoutes } from './tutorMedia';
import { tutorReferralPictureRoutes } from './tutorReferralPictures';
import { tutorSearchHandlers } from './tutorSearch';
import { walletHandlers } from './wallet';
import { walletPictureRoutes } from './walletPictures';
import { webPaymentRoutes } from './webPayment';

/** The services that the server answers over the socket, by app and name. */
export const handlers: Record<string, Handler> = {
  ...accountHandlers,
  ...chatHandlers,
  ...cancellingHandlers,
  ...caseListHandlers,
  ...caseHandlers,
  ...confirmingHandlers,
  ...couponHandlers,
  ...courseHandlers,
  ...tutorDiscoveryHandlers,
  ...lessonHandlers,
  ...walletHandlers,
  ...signUpHandlers,
  ...emailLinkHandlers,
  ...fileHandlers,
  ...helpHandlers,
  ...rewardHandlers,
  ...postHandlers,
  ...profileHandlers,
  ...tutorSearchHandlers,
  ...similarTutorHandlers,
  ...accountSettingHandlers,
  ...tutorMediaHandlers,
};

/** What the server answers over HTTP, besides the files for browsers. */
export const httpRoutes: HttpRoutes = {
  ...startUpRoutes,
  ...controlRoutes,
  ...courseMediaRoutes,
  ...emailLinkRoutes,
  ...fileRoutes,
  ...walletPictureRoutes,
  ...webPaymentRoutes,
  ...tutorMediaRoutes,
  ...geocodingRoutes,
  ...guideRoutes,
  ...helpRoutes,
  ...offerRoutes,
  ...homePictureRoutes,
  ...phonesRoutes,
  ...postRoutes,
  ...promotionPictureRoutes,
  ...tutorReferralPictureRoutes,
};
