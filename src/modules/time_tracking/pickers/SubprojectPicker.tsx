/*
 * Offers the parts of one project and hands the chosen one back to the form that asked, either the
 * shift view or the edit request. The parts come from the timesheet's project options, found by
 * the project that the parameters name.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack, useScreenParams } from '@/core/navigation'
import { Picker } from '@/orlim/organisms/Picker'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useClockIn } from '../records/timesheet'

/** Which part of its project an entry of the timesheet is booked on. */
export default observer(function SubprojectPicker() {
  const { t } = useTranslation()
  const { projectOptions } = useClockIn()
  const handBack = useHandBack()
  const params = useScreenParams(ROUTES.clockInSubprojectPicker)
  const form = params.isEditRequest ? ROUTES.clockInEditRequestEdit : ROUTES.clockInShiftView

  // Without a project from the form, the one on the time record counts. Option values are compared
  // strictly, so its numeric id is made a text first; a record without a project matches no option
  // and gives an empty list.
  const project = params.selectedProjectValue ?? String(params.projectTimeRecord?.projectWorker?.id)
  const subprojects = projectOptions.find(({ value }) => value === project)?.subprojects ?? []
  return (
    <ScreenProvider title={t('screens.clock_in.shift_form.form_content.subproject')}>
      <Screen withScroll={false}>
        <Picker
          noneLabel={t('common.none')}
          items={subprojects}
          selectedValues={[params.selectedSubprojectValue || null]}
          onValueChange={selectedSubprojectValue => handBack(form, { selectedSubprojectValue })}
        />
      </Screen>
    </ScreenProvider>
  )
})
