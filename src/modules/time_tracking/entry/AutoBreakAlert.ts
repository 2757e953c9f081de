import { t } from '@/core/i18n'
import { showAlert } from '@/platform/alert'

interface Answers {
  onSubmit: () => void
  onCancel: () => void
}

/** The platform has written the entry by the company's rules, and whoever changes it is told that others will see that. */
export const AutoBreakAlert = ({ onSubmit, onCancel }: Answers) =>
  showAlert(
    t('screens.clock_in.auto_break_alert.title'),
    t('screens.clock_in.auto_break_alert.description'),
    [
      { text: t('screens.clock_in.auto_break_alert.apply_changes'), onPress: onSubmit },
      {
        text: t('screens.clock_in.auto_break_alert.cancel'),
        style: 'cancel',
        isChoice: true,
        onPress: onCancel,
      },
    ],
  )
