import { useIsFocused } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'

import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams, useStackNavigation } from '@/core/navigation'
import { Form } from '@/orlim/organisms/formKit/Form'

import { type CustomFieldInputProps, labelOf, NOTHING } from './labelOf'

/** Shows what was chosen on the picker's screen, which hands it back through the form's own parameters. */
export const CustomFieldChoice = observer(function CustomFieldChoice({
  customFieldValue,
  readonly,
}: CustomFieldInputProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const params = useScreenParams(ROUTES.documentEdit)
  const { customFieldChoiceFieldId: answeredId, customFieldChoiceSelection: answer } = params
  const isFocused = useIsFocused()

  const { field_id, name, choice_options, value } = customFieldValue.toJS()
  const options = choice_options ?? []
  const chosen = options.find(option => option.value === value)

  // The answer stays in the parameters: if people choose another folder, its fields are new records, and get it again.
  const isAnswered = isFocused && answeredId !== undefined && String(answeredId) === String(field_id)
  useEffect(() => {
    if (isAnswered) customFieldValue.set({ value: answer ?? null })
  }, [isAnswered, answer, customFieldValue])

  const openPicker = () =>
    navigation.navigate(ROUTES.documentCustomFieldsChoicePicker, {
      ...params,
      customFieldChoiceOptions: JSON.stringify(options),
      customFieldChoiceFieldId: field_id,
      customFieldChoiceName: name,
      customFieldChoiceSelection: value,
    })

  return (
    <Form>
      <Form.Link
        content={chosen?.label ?? (readonly ? NOTHING : t('custom_fields.placeholders.choice'))}
        contentColor={chosen ? 'grey1000' : 'grey750'}
        label={labelOf(customFieldValue, !chosen)}
        readonly={readonly}
        onPress={openPicker}
      />
    </Form>
  )
})
