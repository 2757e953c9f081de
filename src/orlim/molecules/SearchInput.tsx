/*
 * A search field with a cancel button beside it that comes and goes. The text belongs to the
 * caller, who gets each change through `setSearch` at once; only the focus is kept here. Focus,
 * text and `alwaysShowCancel` together decide whether the button is drawn.
 */
import { memo, useRef, useState } from 'react'
import { StyleSheet, type TextInput as PlatformTextInput, View } from 'react-native'

import { useDebounce } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'

import { TextInput } from './TextInput'

interface SearchInputProps {
  search: string
  setSearch: (search: string) => void
  onFocus?: () => void
  onBlur?: () => void
  /** Takes the place of clearing the text and leaving the input. */
  onPressCancel?: () => void
  /**
   * Keeps the button in place even with no text and no focus.
   */
  alwaysShowCancel?: boolean
  autoFocus?: boolean
}

/** A press on "Cancel" takes the focus away first: the button has to outlive that. */
const CANCEL_STAYS_FOR = 200

export const SearchInput = memo(function SearchInput({
  search,
  setSearch,
  onFocus,
  onBlur,
  onPressCancel,
  alwaysShowCancel = false,
  autoFocus = false,
}: SearchInputProps) {
  const { t } = useTranslation()
  const input = useRef<PlatformTextInput>(null)
  const [isFocused, setIsFocused] = useState(false)
  // Only the loss of focus is held back; `true` is exempt from the delay, so the button needn't
  // wait when the field is entered.
  const wasFocused = useDebounce({ value: isFocused, delay: CANCEL_STAYS_FOR, notDelayIf: true })

  // Both steps are needed for the button to go: text that is left would keep it there, and so
  // would the focus. A caller's `onPressCancel` replaces both, so it has to clear the text itself
  // if that is wanted.
  const handleCancel = () => {
    setSearch('')
    input.current?.blur()
  }

  return (
    <View style={styles.row}>
      <View style={styles.box}>
        <TokenIcon name="magnifying-glass" size="s24" color="grey800" />
        <View style={styles.input}>
          <TextInput
            ref={input}
            accessibilityLabel={t('common.search')}
            placeholder={t('common.search')}
            returnKeyType="search"
            color="grey1000"
            fontWeight="medium"
            cursorColor={colors.grey1000}
            selectionColor={colors.grey1000}
            autoFocus={autoFocus}
            value={search}
            onChangeText={setSearch}
            onFocus={() => {
              setIsFocused(true)
              onFocus?.()
            }}
            onBlur={() => {
              // Runs after `handleCancel` as well, since that blurs the input: the caller's
              // `onBlur` then hears of a cancel too. With "ab" still in the field, leaving it
              // keeps the button; with an empty field, the button goes 200 ms later.
              setIsFocused(false)
              onBlur?.()
            }}
          />
        </View>
      </View>
      {(wasFocused || search !== '' || alwaysShowCancel) && (
        <Button
          size="400"
          variant="ghost"
          title={t('common.cancel')}
          onPress={onPressCancel ?? handleCancel}
        />
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: dimensions.s8,
    height: dimensions.s40,
    paddingHorizontal: dimensions.s8,
    borderWidth: 2,
    borderColor: colors.grey600,
    borderRadius: borderRadius.abs10,
    backgroundColor: colors.white,
  },
  input: { flex: 1 },
})
