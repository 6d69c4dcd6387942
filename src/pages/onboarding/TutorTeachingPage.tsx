import { useEffect } from 'react';
import { Colors } from '@/config/Colors';
import { AnalyticsManager } from '@/managers/AnalyticsManager';
import { AppStatusManager } from '@/session/AppStatusManager';
import { SlideShow } from './SlideShow';

export const TutorTeachingPage = () => {
  useEffect(() => AnalyticsManager.logEvent('Funnel_Tutor_Step_1b'), []);
  return (
    <SlideShow
      pictures={AppStatusManager.getImage().tutor}
      screen="S_Tutor_First_Step_6"
      event="C_Tutor_First_Step_6"
      skipColor={Colors.Logo}
      home="AfterLoginTutorMain"
    />
  );
};
