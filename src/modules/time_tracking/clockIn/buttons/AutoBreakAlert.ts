import { t } from '@/core/i18n'
import { showAlert } from '@/platform/alert'

/** The platform began the running break by the company's rules, and whoever ends it is told that others will see that. */
export const AutoBreakAlert = ({ onToggle }: { onToggle: () => void }) =>
  showAlert(
    t('screens.home.clock_in.auto_break_alert.title'),
    t('screens.home.clock_in.auto_break_alert.description'),
    [
      { text: t('screens.home.clock_in.auto_break_alert.break_end'), onPress: onToggle },
      { text: t('screens.home.clock_in.auto_break_alert.cancel'), style: 'cancel' },
    ],
  )
