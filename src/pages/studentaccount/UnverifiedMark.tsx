/*
 * Draws an orange alert icon whose tooltip and label say that the email address isn't verified.
 */
import { Tooltip } from '@/components/text/Tooltip';
import { t } from '@/i18n/Translations';
import { Icon } from '@/img/Icon';

export const UnverifiedMark = () => (
  <Tooltip label={t('General.emailNotVerified')} text={t('General.emailNotVerified')} width={96}>
    <Icon name="icon_orange_alert" size={17} />
  </Tooltip>
);
