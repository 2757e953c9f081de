import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useSetParams } from '@/core/navigation'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { useSubprojectsFeatureAvailability } from './availability'
import { useBookShift } from './recordMutations'
import type { ProjectTimeRecord } from './useGetProjectTimeRecords'

/** What a picker has handed back: nothing when it wasn't opened, null for "None", else an option's value. */
export type Choice = string | null | undefined

/**
 * Stores the project that was chosen for a shift. Forms close without waiting for it, as if all were saved: a failure is told
 * wherever the person is by then.
 */
export function useSaveProjectTimeRecord(
  selectedProjectValue: Choice,
  selectedSubprojectValue: Choice,
  timeRecord: ProjectTimeRecord | undefined,
) {
  const { t } = useTranslation()
  const showToast = useToast()
  const setParams = useSetParams(ROUTES.clockInShiftView, ROUTES.clockInEditRequestEdit)
  const withSubprojects = useSubprojectsFeatureAvailability()
  const bookShift = useBookShift()

  function getSubprojectId() {
    if (!withSubprojects) return undefined
    if (selectedSubprojectValue) return Number(selectedSubprojectValue)
    const isUntouched = selectedSubprojectValue === undefined && selectedProjectValue === undefined
    // The platform drops a subproject that isn't named.
    return isUntouched ? (timeRecord?.subproject?.id ?? null) : null
  }

  function save(attendanceShiftId: number) {
    // Also where the form knows of no booking: the first one may still be on its way.
    if (selectedProjectValue === null) return bookShift(attendanceShiftId, timeRecord ?? {}, null)
    const projectWorkerId = Number(selectedProjectValue || timeRecord?.projectWorker?.id)
    const booking = { projectWorkerId, subprojectId: getSubprojectId(), withSubprojects }
    log(logEvents.projectManagement.projectTimeRecords.recordProjectTimeSubmit, {
      device_name: 'Mobile',
    })
    return bookShift(attendanceShiftId, timeRecord ?? {}, booking)
  }

  const saveProjectTimeRecord = (attendanceShiftId: number) => {
    if (selectedProjectValue === undefined && !timeRecord) return
    void save(attendanceShiftId).catch(() => showToast(t('common.not_saved_yet'), 'warning'))
    setParams({ selectedProjectValue: undefined, selectedSubprojectValue: undefined })
  }
  return { saveProjectTimeRecord }
}
