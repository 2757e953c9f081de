/*
 * Shows the rows of a form in the catalogue, in the states a form can put them in. `Rows` keeps
 * the values in local state so that the fields can be used, and passes the same `readonly` and
 * `errors` to nearly all of them. `LongTexts` tries labels and values that need more room than a
 * row has.
 */
import { useState } from 'react'

import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'

import { Form } from './Form'

interface RowsProps {
  isFilled?: boolean
  readonly?: boolean
  errors?: string[]
}

/**
 * `isFilled` is taken out here, so `state` spreads just `readonly` and `errors` into the rows. It
 * sets starting values only: a change after mounting would not refill the fields.
 */
function Rows({ isFilled = false, ...state }: RowsProps) {
  const [text, setText] = useState(isFilled ? 'Kundentermin' : '')
  const [date, setDate] = useState(isFilled ? '2026-02-16' : '')
  // Starts at the same time in both cases, so the empty form shows a time, too.
  const [time, setTime] = useState('09:00')
  // Held as a number, while the field reports text: typing "1.5" hours sends "90", which becomes
  // 90 here and matches what was typed, so "1.5" stays.
  const [minutes, setMinutes] = useState(isFilled ? 60 : 0)
  const [isAllDay, setIsAllDay] = useState(isFilled)
  return (
    <Form>
      <Form.TextInput
        {...state}
        label="Beschreibung"
        placeholder="Optional"
        value={text}
        onChangeText={setText}
      />
      <Form.DatePicker
        {...state}
        label="Erster Tag"
        placeholder="Auswählen"
        value={date}
        onChange={setDate}
      />
      <Form.TimePicker {...state} label="Beginn" value={time} onChange={setTime} />
      <Form.DurationInput
        {...state}
        label="Dauer"
        minutes={minutes}
        onChangeText={text => setMinutes(Number(text))}
      />
      <Form.Switch {...state} label="Ganztägig" value={isAllDay} onValueChange={setIsAllDay} />
      <Form.Link
        {...state}
        label="Art"
        content={isFilled ? 'Fortbildungsurlaub' : undefined}
        onPress={() => {}}
      />
      <Form.Button readonly={state.readonly} label="Antrag löschen" type="danger" onPress={() => {}} />
    </Form>
  )
}

/**
 * The duration of 135 minutes shows as 2 and 15. It has no handler, so 3 typed as hours makes 195,
 * a mismatch with 135, and the field goes back to 2.
 */
function LongTexts() {
  const [text, setText] = useState('')
  return (
    <Form>
      <Form.TextInput
        label="Arbeitsunfähigkeitsbescheinigung"
        placeholder="Nummer"
        value={text}
        onChangeText={setText}
      />
      <Form.DatePicker label="Sozialversicherungspflichtig seit" value="2026-02-16" onChange={() => {}} />
      <Form.DurationInput
        label="Wochenarbeitszeitverkürzung"
        minutes={135}
        hoursDescription="Std."
        minutesDescription="Min."
      />
      <Form.Switch label="Benachrichtigungen an Vorgesetzte senden" value />
      <Form.Link
        label="Abwesenheitsart"
        content="Bildungsurlaub nach dem Bildungszeitgesetz"
        description="Der Anspruch richtet sich nach dem Bundesland, in dem Sie überwiegend arbeiten."
        onPress={() => {}}
      />
    </Form>
  )
}

export const collection = new StoryCollection('Rows of a card', ScrollViewContainer)
  .add('Empty', () => <Rows />)
  .add('Filled', () => <Rows isFilled />)
  .add('Read-only', () => <Rows isFilled readonly />)
  .add('With errors', () => <Rows errors={['Überschneidet sich mit einer anderen Abwesenheit']} />)
  .add('Long texts', () => <LongTexts />)
