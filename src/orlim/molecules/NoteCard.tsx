import { StyleSheet } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { TextInput } from '@/orlim/molecules/TextInput'

interface NoteCardProps {
  label: string
  placeholder: string
  value: string | null | undefined
  onChangeText: (text: string) => void
  isReadOnly?: boolean
  /** For a name or a number. */
  hasOneLine?: boolean
}

/** A card to write a few sentences on. */
export const NoteCard = ({
  label,
  placeholder,
  value,
  onChangeText,
  isReadOnly = false,
  hasOneLine = false,
}: NoteCardProps) => (
  <Card style={styles.card}>
    <TextComponent fontSize="16" fontWeight="medium" color={isReadOnly ? 'grey800' : 'grey1000'}>
      {label}
    </TextComponent>
    <TextInput
      multiline={!hasOneLine}
      accessibilityLabel={label}
      autoCapitalize="sentences"
      // A name or a number is nobody's mistake. "false" would take the suggestions away as well.
      autoCorrect={hasOneLine ? undefined : true}
      placeholder={placeholder}
      readonly={isReadOnly}
      value={value ?? ''}
      onChangeText={onChangeText}
      style={!hasOneLine && styles.lines}
    />
  </Card>
)

const styles = StyleSheet.create({
  card: { gap: dimensions.s8, paddingHorizontal: dimensions.s16, paddingVertical: dimensions.s12 },
  lines: { minHeight: dimensions.s72, textAlignVertical: 'top' },
})
