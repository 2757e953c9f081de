import { use, useEffect, useRef } from 'react'
import { View } from 'react-native'
import { useController } from 'react-hook-form'

import { spacing } from '@/orlim/foundations/tokens'
import {
  ControlledFormSwitch,
  ControlledTextField,
  type FieldBinding,
  MoneyInput,
} from '@/orlim/molecules/controlledFields'
import { DaysSelector } from '@/orlim/molecules/DaysSelector'
import { FormSelectorType } from '@/orlim/organisms/formSelectorType'
import { RevealContext } from '@/orlim/templates/screen/revealContext'

import { FormSelector, type FormSelectorProps } from './FormSelector'
import type { FormField } from './types'

type SelectorOfForm = FormSelectorProps extends infer Props
  ? Props extends unknown
    ? Omit<Props, 'value' | 'setValue' | 'errorText'>
    : never
  : never

/** A selector of the surrounding form. */
export function ControlledFormSelector({
  name,
  rules,
  defaultValue,
  ...props
}: FieldBinding & SelectorOfForm) {
  const { field, fieldState } = useController({ name, rules, defaultValue })
  const place = useRef<View>(null)
  const reveal = use(RevealContext)
  const { ref: register } = field
  // Nothing to write in: when it is the first field that is wrong, the form only leads to it.
  useEffect(() => register({ focus: () => reveal(place) }), [register, reveal])
  return (
    <View ref={place} collapsable={false}>
      <FormSelector
        {...props}
        value={field.value}
        setValue={field.onChange}
        errorText={fieldState.error?.message}
      />
    </View>
  )
}

/** Nobody wants to scroll through the countries of the world. */
const MANY_ITEMS = 20

/** Draws a field as its type wants it. A type that this version doesn't know leaves no gap. */
export function FieldByType({ field }: { field: FormField }) {
  const { name, label, mandatory, enabled = true } = field
  const common = { name, label, mandatory, disabled: !enabled }
  switch (field.type) {
    case 'text':
      return <ControlledTextField {...common} multiline={field.multiline} placeholder={field.placeholder} />
    case 'numeric':
      return <ControlledTextField {...common} number />
    case 'select':
      return (
        <ControlledFormSelector
          {...common}
          type={FormSelectorType.List}
          items={field.items}
          disableClear={field.disableClear}
          searchable={field.items.length > MANY_ITEMS}
        />
      )
    case 'day':
      return (
        <ControlledFormSelector
          {...common}
          type={FormSelectorType.DayPicker}
          minimumDate={field.minimumDate}
          maximumDate={field.maximumDate}
        />
      )
    case 'weekdays':
      return <DaysSelector name={name} label={label} />
    case 'checkbox':
      // The row brings the padding of a card, which there is none of here.
      return (
        <View style={{ marginHorizontal: -spacing.md }}>
          <ControlledFormSwitch name={name} label={label} readonly={!enabled} />
        </View>
      )
    case 'component':
      return <View>{field.component}</View>
    case 'money':
      return <MoneyInput {...common} number currency={field.currency} onChangeValue={field.onChangeValue} />
    default:
      return null
  }
}
