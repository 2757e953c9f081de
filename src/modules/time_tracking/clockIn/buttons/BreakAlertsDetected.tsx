import { useTranslation } from '@/core/i18n'
import { pagesStore, ROUTES, useStackNavigation } from '@/core/navigation'
import type { OpenShiftModel } from '@/data/stores/attendance'
import { ActionModal } from '@/orlim/organisms/ActionModal'

import { type BreakRuleError, ErrorTypes } from '../../records/breakRules'
import { getBaseScreenParams } from '../../records/timesheet'

interface BreakAlertsDetectedProps {
  visible: boolean
  errors: readonly BreakRuleError[]
  onClose: () => void
  openShift?: OpenShiftModel
  /** Clocks out, and says when the platform has written that down. */
  onCheckToggle: (onDone?: () => void) => void
}

/** Missing rest counts once, however many rules ask for it; every break that is too short counts by itself. */
function countAlerts(errors: readonly BreakRuleError[]) {
  const shortBreaks = errors.filter(({ error }) => error === ErrorTypes.BREAK_MINIMUM).length
  return shortBreaks + (errors.some(({ error }) => error === ErrorTypes.REST_TIME) ? 1 : 0)
}

/** Tells somebody who clocks out that the day's breaks don't fit the company's rules, and leads to the timesheet. */
export function BreakAlertsDetected({
  visible,
  errors,
  openShift,
  onClose,
  onCheckToggle,
}: BreakAlertsDetectedProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()

  const clockOut = (onDone?: () => void) => {
    onClose()
    onCheckToggle(onDone)
  }
  // Before the answer, the day would show a shift without an end.
  const clockOutAndFix = () =>
    clockOut(() => {
      // The button, and this with it, has gone by then; its screen may have been left.
      if (!navigation.isFocused() || pagesStore().areOpen()) return
      navigation.navigate(ROUTES.clockInDailyView, getBaseScreenParams(openShift?.referenceDate))
    })

  return (
    <ActionModal
      visible={visible}
      close={onClose}
      title={t('screens.clock_in.rest_time_modal.clock_out.title', { count: countAlerts(errors) })}
      description={t('screens.clock_in.rest_time_modal.clock_out.description')}
      cta={t('screens.clock_in.rest_time_modal.primary_cta_clock_out')}
      onPress={clockOutAndFix}
      secondaryCta={t('screens.clock_in.rest_time_modal.secondary_cta_clock_out')}
      secondaryCtaOnPress={() => clockOut()}
    />
  )
}
