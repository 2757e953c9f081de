import { observer } from 'mobx-react-lite'
import { View } from 'react-native'

import { t, useTranslation } from '@/core/i18n'
import { minutesToTextLong } from '@/core/text'
import { hasFeature } from '@/data/rights'
import { Callout } from '@/orlim/atoms/Callout'
import { spacing } from '@/orlim/foundations/tokens'

import { type BreakRuleError, ErrorTypes } from '../../records/breakRules'
import { InconsistenciesErrorCallout } from '../../components/InconsistenciesErrorCallout'
import type { InconsistencyRecord } from '../../records/inconsistencies'

/** One of each kind: the last one, where the first of its kind stood. */
export function filterErrors(errors: readonly BreakRuleError[]): BreakRuleError[] {
  return [...new Map(errors.map(error => [error.error, error])).values()]
}

interface BreaksCalloutProps {
  error: BreakRuleError
  numberOfBreakMinimumErrors: number
}

function getCopy({ error, numberOfBreakMinimumErrors: count }: BreaksCalloutProps) {
  const { minimalDuration, periodLength = 0 } = error
  switch (error.error) {
    case ErrorTypes.REST_TIME:
      return {
        title: t('screens.clock_in.callouts.rest_time.title'),
        description: t('screens.clock_in.callouts.rest_time.description', {
          period_length: minutesToTextLong(Math.round(periodLength)),
          minimal_duration: minimalDuration,
        }),
      }
    case ErrorTypes.BREAK_MINIMUM:
      return {
        title: t('screens.clock_in.callouts.minimum_break.title_amount', {
          amount: count > 1 ? `(${count})` : '',
        }).trim(),
        description: t('screens.clock_in.callouts.minimum_break.description', {
          minimal_duration: minutesToTextLong(minimalDuration),
        }),
      }
  }
}

/** Tells which of the company's rules for breaks the day misses. */
export function BreaksCallout(props: BreaksCalloutProps) {
  useTranslation() // draws it anew in another language
  return (
    <View style={{ marginBottom: spacing.md }}>
      <Callout variant="error" {...getCopy(props)} />
    </View>
  )
}

interface ErrorCalloutProps {
  filteredErrors: readonly BreakRuleError[]
  /** What the platform has found wrong with the day. */
  inconsistencies: InconsistencyRecord | undefined
  numberOfBreakMinimumErrors: number
}

/** What is wrong with the day: as the platform sees it, or as this phone does. */
export const ErrorCallout = observer(function ErrorCallout({
  filteredErrors,
  inconsistencies,
  numberOfBreakMinimumErrors,
}: ErrorCalloutProps) {
  if (inconsistencies && hasFeature('dev_time_tracking_inconsistencies')) {
    return <InconsistenciesErrorCallout inconsistencies={inconsistencies} />
  }
  return filteredErrors.map(error => (
    <BreaksCallout key={error.error} error={error} numberOfBreakMinimumErrors={numberOfBreakMinimumErrors} />
  ))
})
