import { StyleSheet, View } from 'react-native'

import { colors, screenDimens } from '@/orlim/foundations/tokens'
import { Form } from '@/orlim/organisms/formKit/Form'
import type { FormTextInputProps } from '@/orlim/organisms/formKit/FormTextInput'

/** A row to type into, as wide as the card that it stands in. */
export const ToolField = (props: FormTextInputProps) => (
  <View style={styles.field}>
    <Form.TextInput {...props} />
  </View>
)

const styles = StyleSheet.create({
  field: {
    marginHorizontal: -screenDimens.horizontalSpacing,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: colors.background,
  },
})
