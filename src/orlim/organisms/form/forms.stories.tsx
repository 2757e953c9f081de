/*
 * Shows a form of two sections with a save button below it that is not part of the form. The form
 * passes its submit function up through `setOnSubmit`, `Organism` keeps it in state, and the
 * button calls it. The schema then judges the values, which start from `defaultValues`.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { z } from 'zod'

import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { Button } from '@/orlim/atoms/Button'

import { Form } from './Form'
import type { FormSection, FormValues } from './types'

const contractTypes = [
  { id: 1, title: 'Unbefristeter Arbeitsvertrag' },
  { id: 2, title: 'Werkstudententätigkeit' },
]

const sections: FormSection[] = [
  {
    title: 'Persönliche Angaben',
    description: 'Diese Angaben sieht nur die Personalabteilung.',
    fields: [
      { type: 'text', name: 'firstName', label: 'Vorname', mandatory: true },
      { type: 'text', name: 'city', label: 'Geburtsort', placeholder: 'Wie im Ausweis' },
      { type: 'numeric', name: 'code', label: 'Sozialversicherungsnummer', enabled: false },
      { type: 'day', name: 'birthday', label: 'Geburtsdatum' },
    ],
  },
  {
    title: 'Arbeit',
    fields: [
      { type: 'select', name: 'contract', label: 'Vertragsart', items: contractTypes },
      { type: 'money', name: 'salary', label: 'Jahresbruttogehalt', currency: '€' },
      { type: 'weekdays', name: 'days', label: 'Arbeitstage' },
      { type: 'checkbox', name: 'remote', label: 'Arbeitet überwiegend von zu Hause' },
    ],
  },
]

/**
 * Only `firstName` has a rule, and it starts empty: saving at once is refused with this message,
 * while any other field passes as it is.
 */
const schema: z.ZodType<FormValues, FormValues> = z.looseObject({
  firstName: z.string().min(1, 'Bitte geben Sie Ihren Vornamen an'),
})
/**
 * `contract` is the id of an item in `contractTypes`, here the first. `city` has no entry, so its
 * placeholder has room to show.
 */
const defaultValues = {
  firstName: '',
  code: '65 070881 F 013',
  birthday: '1988-07-08',
  contract: 1,
  salary: '42.000',
  days: 'monday,tuesday,friday',
  remote: true,
}

function Organism() {
  // Holds a function, so it is set by `() => action`; given `action` itself, React would run it
  // during the update.
  const [submit, setSubmit] = useState<() => Promise<void>>()
  return (
    <View style={{ gap: 24 }}>
      <Form
        sections={sections}
        schema={schema}
        defaultValues={defaultValues}
        setOnSubmit={action => setSubmit(() => action)}
      />
      <Button title="Speichern" onPress={() => void submit?.()} />
    </View>
  )
}

export const collection = new StoryCollection('Forms', ScrollViewContainer).add('Sections of fields', () => (
  <Organism />
))
