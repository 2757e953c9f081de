/*
 * Lists the kinds of break handed over in the route's parameters and sends the chosen one back to
 * the form that asked. The list works with ids alone, so the whole configuration is looked up
 * again before it is handed back.
 */
import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack, useScreenParams } from '@/core/navigation'
import { Picker } from '@/orlim/organisms/Picker'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

/** Which kind of break it was, of those that the day allows. */
export default function BreakTypePicker() {
  const { t } = useTranslation()
  const handBack = useHandBack()
  const { breakConfigurations, selectedBreakTypeId, editRequest } = useScreenParams(
    ROUTES.clockInShiftViewFormBreakTypes,
  )
  // Two forms open this picker. An edit request that carries a request type means the edit form;
  // without one, the choice goes to the shift view.
  const form = editRequest?.requestType ? ROUTES.clockInEditRequestEdit : ROUTES.clockInShiftView

  return (
    <ScreenProvider title={t('screens.home.clock_in.add_break_manually.break_type')}>
      <Screen withScroll={false}>
        <Picker
          hasSearch={false}
          items={breakConfigurations.map(({ name, timeSettingsBreakConfigurationId: value }) => ({
            label: name,
            value,
          }))}
          selectedValues={[selectedBreakTypeId]}
          onValueChange={chosenId =>
            handBack(form, {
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
