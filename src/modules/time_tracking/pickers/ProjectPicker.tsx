import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack, useScreenParams } from '@/core/navigation'
import { Picker } from '@/orlim/organisms/Picker'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useClockIn } from '../records/timesheet'

/** Which project an entry of the timesheet is booked on. */
export default observer(function ProjectPicker() {
  const { t } = useTranslation()
  const { projectOptions } = useClockIn()
  const handBack = useHandBack()
  const params = useScreenParams(ROUTES.clockInProjectPicker)
  const form = params.isEditRequest ? ROUTES.clockInEditRequestEdit : ROUTES.clockInShiftView
  return (
    <ScreenProvider title={t('screens.clock_in.shift_form.form_content.project')}>
      <Screen withScroll={false}>
        <Picker
          noneLabel={t('common.none')}
          items={projectOptions}
          selectedValues={[params.selectedProjectValue || null]}
          onValueChange={selectedProjectValue => {
            // The same one keeps its subproject; "None" counts always, as an earlier choice may still be on its way.
            const isKept = selectedProjectValue && selectedProjectValue === params.selectedProjectValue
            handBack(form, isKept ? {} : { selectedProjectValue, selectedSubprojectValue: null })
          }}
        />
      </Screen>
    </ScreenProvider>
  )
})
