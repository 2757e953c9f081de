import { usePreventRemove } from 'expo-router/react-navigation'
import { useRef } from 'react'

import { useTranslation } from '@/core/i18n'
import { useLeaveScreen, useStackNavigation } from '@/core/navigation'
import { showAlert } from '@/platform/alert'

import {
  readConfiguration,
  type TaskDetail,
  taskUploads,
  useEmployeeDataCollectionProvider,
} from '../records'

interface DataCollectionAction {
  task: TaskDetail
  /** Marks the task as done, and leaves it. */
  resolve: () => Promise<unknown>
  /** Runs one task of the screen at a time. */
  run: (task: () => Promise<unknown>) => Promise<unknown>
}

/** How a task that asks for data is saved and closed, and what happens to changes when somebody wants to leave it. */
export function useDataCollectionAction({ task, resolve, run }: DataCollectionAction) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const leaveScreen = useLeaveScreen()
  const forms = useEmployeeDataCollectionProvider()
  /** While it is saved, and after that, there is nothing to ask whoever leaves. */
  const isFreeToLeave = useRef(false)
  const isDone = !!task.completedAt

  const save = () =>
    run(async () => {
      if (!forms.applyReports()) return // the last letters were wrong, which their field says
      if (forms.customSubmitError) return showAlert(t('common.error'), forms.customSubmitError)
      // Asked before the data are saved: meanwhile, a paper that is on its way may be refused.
      const staysAsItIs = isDone || taskUploads().isRunning(task.id)
      isFreeToLeave.current = true
      const isSaved = await forms.onSubmit()
      if (isSaved) await (staysAsItIs ? leaveScreen() : resolve())
      isFreeToLeave.current = false // it may still be open, with all that was typed
    })

  usePreventRemove(forms.hasUnsavedChanges, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action)
    if (isFreeToLeave.current) return leave()
    const leaveUnsaved = { text: t('screens.tasks.details.default_alert.negative'), onPress: leave }
    showAlert(
      t('screens.tasks.details.default_alert.title'),
      t('screens.tasks.details.default_alert.subtitle'),
      forms.applyReports()
        ? [
            { ...leaveUnsaved, style: 'cancel', isChoice: true },
            { text: t('screens.tasks.details.default_alert.positive'), onPress: () => void save() },
          ]
        : [
            { text: t('common.cancel'), style: 'cancel' },
            { ...leaveUnsaved, style: 'destructive' },
          ],
    )
  })

  const drawn = readConfiguration(task.dataCollectionData?.configurationFields)?.forms ?? []
  const isThere = !!forms.affectee && drawn.length > 0 && forms.haveReported(drawn)
  return {
    save,
    isValid: forms.isValid,
    /** Nobody can close what they haven't been asked yet. */
    isOffered: isThere && (forms.isDirty || (!isDone && forms.isValid)),
  }
}
