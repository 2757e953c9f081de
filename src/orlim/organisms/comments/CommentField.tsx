import { useEffect, useRef } from 'react'
import { StyleSheet, type TextInput as PlatformTextInput, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TextInput } from '@/orlim/molecules/TextInput'
import { screenKeyboard } from '@/platform/keyboard'

const MAX_HEIGHT = 132

interface CommentFieldProps {
  placeholder: string
  text: string
  multiline?: boolean
  isSending: boolean
  canSend: boolean
  onChangeText: (text: string) => void
  onSend: () => void
}

/**
 * Whoever sends in a browser goes on where they wrote: the button that they pressed is dead by then. On a phone, that would
 * bring the keyboard back.
 */
function useFocusAfter(isSending: boolean) {
  const input = useRef<PlatformTextInput>(null)
  useEffect(() => {
    const field = input.current
    if (!isSending || screenKeyboard.coversInputs) return
    return () => {
      if (!screenKeyboard.getFocusedInput()) field?.focus()
    }
  }, [isSending])
  return input
}

/** Where a comment is written, with the button that sends it. */
export function CommentField({
  placeholder,
  text,
  multiline = false,
  isSending,
  canSend,
  onChangeText,
  onSend,
}: CommentFieldProps) {
  const { t } = useTranslation()
  const input = useFocusAfter(isSending)
  const isReady = canSend && !isSending
  return (
    <View style={styles.row}>
      <View style={styles.box}>
        <TextInput
          ref={input}
          multiline={multiline}
          autoCapitalize="sentences"
          autoCorrect
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          readonly={isSending}
          value={text}
          onChangeText={onChangeText}
          // Where there may be several lines, the return key begins the next one, and hands nothing on.
          returnKeyType={multiline ? undefined : 'send'}
          blurOnSubmit={false}
          onSubmitEditing={() => isReady && onSend()}
          style={styles.input}
        />
      </View>
      <Button
        icon="arrow-right"
        size="400"
        accessibilityLabel={t('common.send')}
        enabled={isReady}
        onPress={onSend}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: dimensions.s8 },
  box: {
    flex: 1,
    paddingVertical: dimensions.s8,
    paddingHorizontal: dimensions.s12,
    borderWidth: 1,
    borderRadius: borderRadius.abs08,
    borderColor: colors.grey400,
    backgroundColor: colors.white,
  },
  input: { maxHeight: MAX_HEIGHT },
})
