/*
 * Turns a day's inconsistencies into one error callout, or into nothing when they yield no copies.
 * A single copy gives the callout its own title and description, while several are listed under a
 * general title.
 */
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Callout } from '@/orlim/atoms/Callout'
import { spacing } from '@/orlim/foundations/tokens'

import { getInconsistenciesCalloutCopies, type InconsistencyRecord } from '../records/inconsistencies'

/** Tells what is wrong with a day. */
export function InconsistenciesErrorCallout({
  inconsistencies,
}: {
  inconsistencies: InconsistencyRecord | null | undefined
}) {
  const { t } = useTranslation()
  const copies = getInconsistenciesCalloutCopies(inconsistencies)
  // The rest only decides which form is drawn. The list gets all copies, so the first one is in it
  // too.
  const [first, ...others] = copies
  if (!first) return null
  return (
    <View style={{ marginBottom: spacing.md }}>
      {others.length === 0 ? (
        <Callout variant="error" title={first.title} description={first.description} />
      ) : (
        <Callout
          variant="error"
          title={t('screens.clock_in.inconsistencies.multiple_callout_title')}
          list={copies}
        />
      )}
    </View>
  )
}
