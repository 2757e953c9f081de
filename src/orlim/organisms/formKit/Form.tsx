/*
 * Gathers rows into one card and hangs the row components on the card as properties, so that a
 * caller imports `Form` alone and writes `<Form.TextInput>` and the like inside it.
 */
import { Children, isValidElement, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { colors } from '@/orlim/foundations/classicTheme'
import { FormSwitch } from '@/orlim/molecules/FormSwitch'
import { Row } from '@/orlim/molecules/Row'

import { DatePicker, TimePicker } from './DateAndTimePickers'
import { DurationInput } from './DurationInput'
import { FormTextInput } from './FormTextInput'
import { Button, Link } from './LinkAndButton'

/** A card of rows with lines between them. A row that is left out takes its line with it. */
function FormCard({ children }: { children: ReactNode }) {
  // `toArray` drops null, undefined and booleans, so a row behind a false condition leaves no gap,
  // and it gives each element the key used below. It does not open fragments: rows inside one
  // count as a single row.
  const rows = Children.toArray(children).filter(isValidElement)
  // The last row gets no line: of three rows, those at 0 and 1 are separated.
  return (
    <Card>
      {rows.map((row, index) => (
        <View key={row.key} style={index < rows.length - 1 && styles.separated}>
          {row}
        </View>
      ))}
    </Card>
  )
}

export const Form = Object.assign(FormCard, {
  Row,
  TextInput: FormTextInput,
  DatePicker,
  TimePicker,
  DurationInput,
  Switch: FormSwitch,
  Link,
  Button,
})

const styles = StyleSheet.create({ separated: { borderBottomWidth: 1, borderColor: colors.grey200 } })
