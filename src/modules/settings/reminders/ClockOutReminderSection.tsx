/*
 * Shows the switch for the clock-out reminder and, under it, a sentence with the daily hours. The
 * hours come from the schedule distribution, the switch works on the current settings, and without
 * settings nothing is rendered.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { DEFAULT_DAILY_HOURS, type ScheduleDistributionModel } from '@/data/stores/attendance'
import { settingsStore } from '@/data/stores/settings'
import { TextComponent } from '@/orlim/atoms/TextComponent'

import { NotificationsReminderSwitch } from './NotificationsReminderSwitch'
import { Section } from './Section'

interface ClockOutReminderSectionProps {
  scheduleDistribution: ScheduleDistributionModel | undefined
}

export const ClockOutReminderSection = observer(function ClockOutReminderSection({
  scheduleDistribution,
}: ClockOutReminderSectionProps) {
  const { t, i18n } = useTranslation()
  const settings = settingsStore().current
  if (!settings) return null

  // `??` falls back only where a value is missing: an estimate of 0 would stay 0.
  const dailyHours = scheduleDistribution?.estimatedOrDefault ?? DEFAULT_DAILY_HOURS
  // Written as the language does, with two decimals at most: 7.756 becomes '7.76' in English and
  // '7,76' in German. The choice of singular below therefore tests the number and not this text.
  const hours = dailyHours.toLocaleString(i18n.locale, { maximumFractionDigits: 2 })
  return (
    <Section title={t('screens.settings.notifications.time_tracking.clock_out.title')}>
      <NotificationsReminderSwitch settings={settings} />
      <TextComponent fontSize="12" color="grey800">
        {dailyHours === 1
          ? t('screens.settings.notifications.time_tracking.clock_out.description.singular', { hours })
          : t('screens.settings.notifications.time_tracking.clock_out.description.plural', { hours })}
      </TextComponent>
    </Section>
  )
})
