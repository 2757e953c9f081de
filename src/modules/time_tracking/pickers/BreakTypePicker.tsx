import { useTranslation } from '@/core/i18n'
import { ROUTES } from '@/core/navigation'
import { Picker } from '@/orlim/organisms/Picker'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import type { DayBreakConfiguration } from '../breakConfigurations'
import type { EditRequestModel } from '../editRequests'
import { usePicker } from './usePicker'

interface Params {
  selectedBreakTypeId: number
  breakConfigurations: readonly DayBreakConfiguration[]
  /** There when the break is one that somebody asks for. */
  editRequest: EditRequestModel
}

/** Which kind of break it was, of those that the day allows. */
export default function BreakTypePicker() {
  const { t } = useTranslation()
  const { params, answerForm } = usePicker<Params>()
  const { breakConfigurations = [], selectedBreakTypeId, editRequest } = params
  const form = editRequest?.requestType ? ROUTES.clockInEditRequestEdit : ROUTES.clockInShiftView

  return (
    <ScreenProvider title={t('screens.home.clock_in.add_break_manually.break_type')}>
      <Screen>
        <Picker
          hasSearch={false}
          items={breakConfigurations.map(({ name, timeSettingsBreakConfigurationId: value }) => ({
            label: name,
            value,
          }))}
          selectedValues={[selectedBreakTypeId]}
          onValueChange={chosenId =>
            answerForm(form, {
              breakType: breakConfigurations.find(
                ({ timeSettingsBreakConfigurationId: id }) => id === chosenId,
              ),
            })
          }
        />
      </Screen>
    </ScreenProvider>
  )
}
