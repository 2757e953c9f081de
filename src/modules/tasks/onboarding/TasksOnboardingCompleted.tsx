/*
 * Decides whether a finished onboarding still has to be announced, and does so in a bottom sheet
 * with a button to the tasks tab. Two things must come together: the onboarding is over according
 * to the loaded data, and `tasksStore` says that the sheet is due. `OnboardingListScreen` sets the
 * store's flag when it mounts, and closing the sheet or following its button clears it, which
 * keeps the sheet from coming back until the list is visited again.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { safeTabNavigation } from '@/core/navigation'
import { useCurrentEmployeeId } from '@/data/context'
import { employeeStore } from '@/data/stores/people'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { Completed } from '@/orlim/illustrations/Completed'
import { SheetLight } from '@/orlim/molecules/SheetLight'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { tasksStore } from '@/orlim/stores/tasksStore'

import { useOnboardingTasks } from '../records'
import { useHasOnboardingProcess } from '../useHasOnboardingProcess'

/** Whether somebody who has just looked at the onboarding has all of it behind them. */
function useIsOnboardingOver() {
  const employeeId = useCurrentEmployeeId()
  const process = useHasOnboardingProcess(employeeId)
  const { loading, hasOnboarding, allItemsCompleted } = useOnboardingTasks(employeeId)
  // While either source is loading the answer is no, so the sheet cannot flash up on half the
  // data. A process that is still there also rules it out, even with every item completed.
  if (process.loading || loading || process.hasOnboardingProcess) return false
  // `hasOnboarding` is needed beside `allItemsCompleted`, so that somebody who never had an
  // onboarding is not congratulated. A missing current employee counts as one without welcome
  // space access.
  return hasOnboarding && allItemsCompleted && !employeeStore().current?.hasWelcomeSpaceAccess
}

/** Tells people at the end of the onboarding where their tasks are from now on. */
const TasksOnboardingCompleted = observer(function TasksOnboardingCompleted() {
  const { t } = useTranslation()
  const sheet = useRef<BottomSheetHandle>(null)
  const store = tasksStore()
  // The hook has to stay on the left of `&&`. On the right it would be skipped whenever the store
  // says no, and React needs the same hooks in every render.
  const isVisible = useIsOnboardingOver() && store.shouldShowTasksOnboardingCompleted
  // Follows `isVisible` in both directions: a flag cleared from elsewhere closes the sheet too.
  useEffect(() => {
    if (isVisible) sheet.current?.open()
    else sheet.current?.close()
  }, [isVisible])

  const handleClosed = () => store.setOnboardingLoaded(false)
  // Clears the flag before navigating, so the sheet is already on its way out when the tab
  // changes.
  const openTasks = () => {
    log(logEvents.onboardingTasks.goToTasks)
    handleClosed()
    safeTabNavigation('tasks')
  }

  return (
    <BottomSheetComponent
      ref={sheet}
      isUninvited
      high
      scrollable
      backgroundComponent={SheetLight}
      closeCallback={handleClosed}
    >
      <View style={styles.body}>
        <TextComponent accessibilityRole="header" fontSize="24" fontWeight="semibold" textAlign="center">
          {t('screens.tasks.onboarding.title')}
        </TextComponent>
        <TextComponent fontSize="18" color="grey800" textAlign="center">
          {t('screens.tasks.onboarding.description')}
        </TextComponent>
        <View style={styles.stage}>
          <View style={styles.drawing}>
            <View style={StyleSheet.absoluteFill}>
              <Completed fillsRoom />
            </View>
          </View>
        </View>
        <Button fullWidth title={t('screens.tasks.onboarding.cta')} onPress={openTasks} />
      </View>
    </BottomSheetComponent>
  )
})

export default TasksOnboardingCompleted

const styles = StyleSheet.create({
  body: { flexGrow: 1, gap: spacing.md, padding: spacing.xl, paddingTop: spacing.xl },
  stage: { flexGrow: 1, justifyContent: 'center' },
  drawing: { flexGrow: 1, flexBasis: 160, maxHeight: 270 },
})
