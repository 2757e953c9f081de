/*
 * Draws what the sheet tells about a shift and adds a button for requesting a swap when three
 * things agree: the shift qualifies, the feature is available and the policy says yes. Feature and
 * policy come from two separate questions. Only the loading of the feature holds the whole drawing
 * back; what got lost of either answer is passed through lossOf to MissingParts.
 */
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { navigationRef, ROUTES } from '@/core/navigation'
import { useFeatureAvailability } from '@/data/availability'
import { useCurrentEmployeeId } from '@/data/context'
import { lossOf, useAnswer } from '@/data/graphql'
import { ShiftManagementContextlessPoliciesDocument } from '@/data/graphql/generated/operations/ShiftManagementContextlessPolicies'
import type { PlannedShiftModel } from '@/data/stores/planning'
import { Button } from '@/orlim/atoms/Button'
import { Loader } from '@/orlim/atoms/Loader'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { MissingParts } from '@/orlim/molecules/MissingParts'

import { EmployeeDetails } from '../components/EmployeeDetails'
import { NewShiftDetails } from '../components/NewShiftDetails'
import { AdditionalInfo } from './AdditionalInfo'

/** Whether the signed-in person may ask for swaps at all; not before the answer is there. */
function useContextlessPolicies() {
  const { data, ...question } = useAnswer(ShiftManagementContextlessPoliciesDocument, { variables: {} })
  // Only a plain true counts. While the answer is pending, after a failure, or with a null
  // anywhere on the path, this is false and the button stays away.
  return { ...question, canEditSwapShifts: data?.shiftManagement?._policies?.swapShiftCreate?.can === true }
}

export interface ShiftProps {
  shift: PlannedShiftModel
  onClose: () => void
}

/** All about a shift, and for one's own that is still to come, the way to a swap. */
export const Shift = observer(function Shift({ shift, onClose }: ShiftProps) {
  const { t } = useTranslation()
  const { featureAvailability, loading, ...feature } = useFeatureAvailability('shift_management_swap_shifts')
  const currentEmployeeId = useCurrentEmployeeId()
  const { canEditSwapShifts, ...policies } = useContextlessPolicies()
  if (loading) return <Loader />

  // The shift's own side of the decision. A shift that begins at 08:00 still qualifies at 07:59,
  // but no longer at 08:01, and one with a pending request can't be asked for twice.
  const canBeSwapped =
    shift.employeeId === currentEmployeeId &&
    shift.pendingSwapShifts.length === 0 &&
    shift.currentStartDate >= DateTime.now()
  // Kept apart from canBeSwapped, so that a shift which qualifies can still show MissingParts when
  // a lost answer is what keeps the button away.
  const canRequestSwap = canBeSwapped && featureAvailability.available && canEditSwapShifts

  const handleRequest = () => {
    onClose()
    log(logEvents.shifts.requestSwapShift)
    navigationRef.navigate(ROUTES.shiftsScreen, { screen: ROUTES.selectSwappingShift })
  }

  return (
    <View style={styles.content}>
      {!!shift.employeeId && <EmployeeDetails employeeId={shift.employeeId} />}
      <NewShiftDetails hideIcons shift={shift} />
      <AdditionalInfo shift={shift} hasSwappingShiftsFeature={featureAvailability.available} />
      {canBeSwapped && <MissingParts questions={[feature, policies].map(lossOf)} />}
      {canRequestSwap && (
        <View style={styles.button}>
          <Button title={t('screens.shifts.actions.request_shift_swap')} onPress={handleRequest} />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: dimensions.s24, padding: dimensions.s16 },
  button: { paddingBottom: dimensions.s32 },
})
