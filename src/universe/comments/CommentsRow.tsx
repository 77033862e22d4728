import { capture } from '@/app/analytics/capture';
import { useSettings } from '@/ui/locale/SettingsContext';
import { SwitchRow } from '@/ui/settings/SwitchRow';
import { ConsentSheet } from '../consent/ConsentSheet';
import { answerConsent } from '../consent/consents';
import { cancelAllReveals } from './commentNotifications';
import { useCommentsConsent } from './useCommentsConsent';

/** The cat's comments, on and off. */
export function CommentsRow() {
  const { t } = useSettings().i18n;
  const flow = useCommentsConsent();
  return (
    <>
      <SwitchRow
        icon="dailyPopup"
        label={t('nolloComments.title')}
        isOn={flow.consent === 'granted'}
        disabled={flow.consent === null}
        onChange={(enabled) => {
          capture('nollo_comments_toggled', { enabled });
          if (enabled) flow.open('settings');
          else void answerConsent('comments', false).then(cancelAllReveals);
        }}
        testID="switch-comments"
      />
      <ConsentSheet flow={flow} />
    </>
  );
}
