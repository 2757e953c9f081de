/*
 * Lists the options of one choice field on a screen of its own. It never touches the value record:
 * the options arrive as JSON in the route's parameters, and the picked value goes back to the edit
 * screen together with the id of the field it answers.
 */
import { useTranslation } from '@/core/i18n'
import { ROUTES, useHandBack, useScreenParams } from '@/core/navigation'
import { Picker } from '@/orlim/organisms/Picker'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import type { ChoiceOption } from '../records/definitions'

export default function ChoicePicker() {
  const { t } = useTranslation()
  const handBack = useHandBack()
  const {
    customFieldChoiceOptions,
    customFieldChoiceFieldId,
    customFieldChoiceName,
    customFieldChoiceSelection,
  } = useScreenParams(ROUTES.documentCustomFieldsChoicePicker)
  // A field without options sends "[]", which passes and gives an empty list. A missing parameter
  // stops here, before it reaches the parser.
  if (!customFieldChoiceOptions) throw new Error('Please provide a serialized array of choice_options')
  const options: ChoiceOption[] = JSON.parse(customFieldChoiceOptions)

  return (
    <ScreenProvider title={customFieldChoiceName || t('custom_fields.placeholders.choice')}>
      <Screen withScroll={false}>
        <Picker
          items={options}
          noneLabel={t('common.none')}
          selectedValues={customFieldChoiceSelection ? [customFieldChoiceSelection] : []}
          onValueChange={value =>
            handBack(ROUTES.documentEdit, { customFieldChoiceFieldId, customFieldChoiceSelection: value })
          }
        />
      </Screen>
    </ScreenProvider>
  )
}
