import { useTranslation } from '@/core/i18n'
import { minutesToText } from '@/core/text'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { Notice, NOTICE_BAR_COLOR } from './Notice'

interface ReminderProps {
  /** Ends the day where it was meant to end. */
  onCheckToggle: () => void
  estimatedMinutes: number
  workedDurationToday: number
}

/** For somebody who may have gone home without clocking out: the day has just got longer than it was meant to be. */
export function Reminder({ onCheckToggle, estimatedMinutes, workedDurationToday }: ReminderProps) {
  const { t } = useTranslation()
  return (
    <Notice
      title={t('screens.home.clock_in.reminder.title')}
      description={t('screens.home.clock_in.reminder.body_text', {
        estimation: minutesToText(estimatedMinutes, true),
        duration: minutesToText(workedDurationToday, true),
      })}
    >
      <Touchable
        style={{ alignItems: 'center', padding: dimensions.s12, backgroundColor: NOTICE_BAR_COLOR }}
        onPress={onCheckToggle}
      >
        <TextComponent fontSize="16" fontWeight="medium">
          {t('screens.home.clock_in.reminder.confirm_estimated')}
        </TextComponent>
      </Touchable>
    </Notice>
  )
}
