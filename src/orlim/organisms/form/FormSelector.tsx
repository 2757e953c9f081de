import { DateTime } from 'luxon'
import { type ReactElement, useRef } from 'react'
import { Keyboard, StyleSheet, Text, View } from 'react-native'

import { dateToBackendFormat, dateToLocaleFormat } from '@/core/dates'
import { Touchable } from '@/orlim/atoms/Touchable'
import { baseColors } from '@/orlim/foundations/baseTheme'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { spacing } from '@/orlim/foundations/tokens'
import { Icon } from '@/orlim/icons/Icon'
import type { GlyphName } from '@/orlim/icons/IconFont'
import { iconLabel } from '@/orlim/icons/iconLabel'
import { boxStyles, FieldFrame, useSpokenState } from '@/orlim/molecules/FieldFrame'
import type { NextPage } from '@/orlim/molecules/ListEnd'
import type { BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { BottomSheetSelector, type SelectorItem } from '@/orlim/organisms/BottomSheetSelector'
import { FormSelectorType } from '@/orlim/organisms/formSelectorType'
import { pickDateTime } from '@/orlim/organisms/pickDateTime'
import { secondTapStore } from '@/orlim/stores/secondTapStore'

export type SelectorValue = string | number

type Chooser =
  | {
      type: typeof FormSelectorType.List
      items: readonly SelectorItem[]
      searchable?: boolean
      onSearch?: (search: string) => void
      /** False where `items` are what a search has found already. */
      isFiltered?: boolean
      /** What the list still waits for: its next page, or the end of a search. */
      nextPage?: NextPage
      /** Shown when there is nothing to choose from. */
      empty?: ReactElement
      /** Opens a sheet of the caller's own in place of the list. */
      onOpen?: () => void
    }
  | {
      type: typeof FormSelectorType.DayPicker
      minimumDate?: Date
      /** Asked when the calendar opens: a form may stay open over midnight. */
      getMaximumDate?: () => Date
      maximumDate?: Date
    }

export type FormSelectorProps = Chooser & {
  value?: SelectorValue | null
  /** An empty text clears it. */
  setValue: (value: SelectorValue) => void
  label?: string
  labelIconName?: GlyphName
  placeholder?: string
  listTitle?: string
  mandatory?: boolean
  errorText?: string
  disabled?: boolean
  disableClear?: boolean
  autofilled?: boolean
  fullWidth?: boolean
  /** Shows a long value whole, such as an address. */
  multiline?: boolean
}

/** The chosen item follows once the sheet is out of the way, or its closing would stutter. */
const AFTER_CLOSING = 200

const toDay = (value: SelectorValue) => {
  const day = DateTime.fromISO(String(value))
  return (day.isValid ? day : DateTime.now()).toJSDate()
}

function getDisplayText(props: FormSelectorProps): string {
  const { type, value } = props
  if (type === FormSelectorType.List) return props.items.find(({ id }) => id === value)?.title ?? ''
  return value ? dateToLocaleFormat(toDay(value)) : ''
}

/** A field whose value is chosen instead of typed: from a list, from a calendar, or in a sheet of the caller's own. */
export function FormSelector(props: FormSelectorProps) {
  const { value, setValue, label, errorText, mandatory = false, disabled = false, autofilled = false } = props
  const list = useRef<BottomSheetHandle>(null)
  const text = getDisplayText(props)
  const spokenState = useSpokenState({ mandatory, isEmpty: !value, errorText })

  const pickDay = async (minimumDate: Date | undefined, maximumDate: Date | undefined) => {
    const current = value ? toDay(value) : undefined
    const chosen = await pickDateTime({
      minimumDate,
      maximumDate,
      title: label ?? '',
      testID: 'datePicker',
      mode: 'date',
      value: current ?? new Date(),
    })
    if (!chosen) return
    const day = dateToBackendFormat(chosen)
    if (!current || day !== dateToBackendFormat(current)) setValue(day)
  }

  const handlePress = () => {
    Keyboard.dismiss() // it would lie over the choices
    if (props.type === FormSelectorType.List) return props.onOpen ? props.onOpen() : list.current?.open()
    void pickDay(props.minimumDate, props.getMaximumDate?.() ?? props.maximumDate)
  }

  const handleClear = () => {
    setValue('')
    secondTapStore().shield() // what opens the choices comes under the finger
  }
  const canClear = !props.disableClear && !disabled && !!text
  return (
    <FieldFrame
      label={label}
      labelIconName={props.labelIconName}
      mandatory={mandatory}
      spokenState={spokenState}
      errorText={errorText}
      fullWidth={props.fullWidth}
    >
      <View
        style={[
          boxStyles.box,
          !!errorText && boxStyles.wrong,
          disabled && boxStyles.disabled,
          autofilled && !!value && boxStyles.autofilled,
        ]}
      >
        <Touchable
          {...spokenState.spoken}
          accessibilityLabel={[label, text || props.placeholder].filter(Boolean).join(', ')}
          disabled={disabled}
          style={styles.choice}
          onPress={handlePress}
          onLongPress={() => {}} // marks the text for copying
        >
          <Text
            selectable={!!text}
            numberOfLines={props.multiline ? undefined : 1}
            style={[boxStyles.text, !text && { color: baseColors.grey750 }]}
          >
            {text || props.placeholder}
          </Text>
          <Icon name="caret" size="md" color={baseColors.grey800} />
        </Touchable>
        {canClear && (
          <Touchable
            accessibilityLabel={[iconLabel('delete'), label].filter(Boolean).join(', ')}
            style={styles.clear}
            onPress={handleClear}
          >
            <Icon name="cross-circle" size="md" color={baseColors.grey800} />
          </Touchable>
        )}
      </View>
      {props.type === FormSelectorType.List && (
        <BottomSheetSelector
          ref={list}
          label={label}
          type="list"
          items={props.items}
          value={value ?? undefined}
          listTitle={props.listTitle}
          searchable={props.searchable}
          onSearch={props.onSearch}
          isFiltered={props.isFiltered}
          nextPage={props.nextPage}
          empty={props.empty}
          onClose={() => props.onSearch?.('')}
          onItemSelected={id => {
            list.current?.close()
            setTimeout(() => setValue(id), AFTER_CLOSING)
          }}
        />
      )}
    </FieldFrame>
  )
}

const styles = StyleSheet.create({
  // As high as the box, also without a word in it.
  choice: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    paddingRight: spacing.xs,
  },
  clear: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', width: dimensions.s40 },
})
