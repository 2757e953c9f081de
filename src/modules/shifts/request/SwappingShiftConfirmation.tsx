/*
 * Shows the shift to give away, the shift asked for and the people who approve, and sends the
 * request once a reason is given. useChosenShifts supplies both shifts and the approvers, and
 * closes the screen when a shift is missing. useSwapRequest keeps the reason and does the sending.
 * Both shifts therefore have to be chosen before this screen is opened.
 */
import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { useLeaveScreen } from '@/core/navigation'
import { PlannedShiftModel } from '@/data/stores/planning'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TextField } from '@/orlim/molecules/TextField'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { EmployeeDetails } from '../components/EmployeeDetails'
import { NewShiftDetails } from '../components/NewShiftDetails'
import { useChosenSwap, useCurrentShift } from '../records/useLatestShift'
import { useLeavingOnceAsked } from './useLeavingOnceAsked'
import { useSwapRequest } from './useSwapRequest'

/** The last look at both shifts before a teammate is asked. */
export default observer(function SwappingShiftConfirmation() {
  const { t } = useTranslation()
  // What is left in approvers are the teammate's name and the manager's name and id.
  const { currentShift, requestedShift, ...approvers } = useChosenShifts()
  const { reason, setReason, isBusy, sendRequest } = useSwapRequest()
  useLeavingOnceAsked()
  // Comes after all the hooks, which have to run in every render. Nothing is drawn until the
  // effect in useChosenShifts has left the screen.
  if (!currentShift || !requestedShift) return null

  // The button works with a non-empty reason and while isBusy is false. Missing names become empty
  // texts in the sentence about approval, and a person without an id gets no row below it.
  return (
    <ScreenProvider
      title={t('screens.shifts.swapping_shifts.confirmation.title')}
      ctaTitle={t('screens.shifts.swapping_shifts.confirmation.cta')}
      ctaEnabled={reason !== '' && !isBusy}
      onPressCTA={() => void sendRequest()}
    >
      <Screen>
        <View style={styles.sections}>
          <Section title={t('screens.shifts.swapping_shifts.confirmation.current_shift')}>
            <View style={styles.box}>
              <NewShiftDetails dashed shift={currentShift} />
            </View>
          </Section>
          <Section title={t('screens.shifts.swapping_shifts.confirmation.requested_shift')}>
            <View style={styles.box}>
              <NewShiftDetails dashed shift={requestedShift} />
            </View>
          </Section>
          <Section title={t('screens.shifts.swapping_shifts.confirmation.approvals')}>
            <TextComponent color="grey800">
              {t('screens.shifts.swapping_shifts.confirmation.swap_approval', {
                first_name: approvers.teammateName ?? '',
                second_name: approvers.managerName ?? '',
              })}
            </TextComponent>
            {!!requestedShift.employeeId && <EmployeeDetails employeeId={requestedShift.employeeId} />}
            {approvers.managerId !== undefined && <EmployeeDetails employeeId={approvers.managerId} />}
          </Section>
          <TextField
            mandatory
            multiline
            label={t('screens.shifts.swapping_shifts.confirmation.reason')}
            placeholder={t('screens.shifts.swapping_shifts.confirmation.reason_placeholder')}
            value={reason}
            onChangeText={setReason}
          />
        </View>
      </Screen>
    </ScreenProvider>
  )
})

/** Both shifts; without them there is nothing to confirm, and the screen closes. */
function useChosenShifts() {
  const store = useChosenSwap()
  const currentShift = useCurrentShift()
  const { requestedShift: record } = store
  // Without a record the result is falsy, which counts as missing below. The model is kept until
  // the store holds another record.
  const requestedShift = useMemo(
    () => record && PlannedShiftModel.buildFromSelectableSwapShift(record),
    [record],
  )
  // Wrapped so that the effect can call the current function without depending on it; otherwise a
  // new function from useLeaveScreen could run the effect again.
  const leave = useEffectEvent(useLeaveScreen())
  const isMissing = !currentShift || !requestedShift
  // Leaving is a side effect and has to wait until rendering is done. It runs on opening and
  // whenever isMissing changes, so a shift that disappears while the screen is open closes it too.
  useEffect(() => {
    if (isMissing) leave()
  }, [isMissing])
  // The store is read while the observer component renders, which is where MobX can notice what is
  // used.
  return {
    currentShift,
    requestedShift,
    teammateName: store.requestedName,
    managerName: store.requestedManagerName,
    managerId: store.requestedManagerId,
  }
}

/**
 * The header role lets screen reader users jump from one section to the next.
 */
const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.section}>
    <TextComponent accessibilityRole="header" fontSize="16" fontWeight="medium">
      {title}
    </TextComponent>
    {children}
  </View>
)

const styles = StyleSheet.create({
  sections: { gap: dimensions.s24 },
  section: { gap: dimensions.s12 },
  box: {
    padding: dimensions.s16,
    borderWidth: 1,
    borderColor: colors.grey400,
    borderRadius: borderRadius.abs016,
    backgroundColor: colors.white,
  },
})
