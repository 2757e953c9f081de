/*
 * Draws the same section of form fields in several states: empty, filled, mandatory, disabled,
 * with errors, and within a whole screen. The stories differ in three things: the state spread
 * over the fields, the schema that judges them and the values they start with. Where something is
 * submitted, the form first hands its submit function out through `setOnSubmit`, and the story
 * calls it.
 */
import { useState } from 'react'
import { z } from 'zod'

import { ScrollViewContainer } from '@/orlim/catalogue/decorators'
import { Providers } from '@/orlim/catalogue/Providers'
import { StoryCollection } from '@/orlim/catalogue/story'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { Form } from './Form'
import type { FormField, FormSection, FormValues } from './types'

const reasons = [
  { id: 1, title: 'Krankheit mit Arbeitsunfähigkeitsbescheinigung' },
  { id: 2, title: 'Fortbildung' },
]

/** One field of each type, all of them in the same state. */
const createSections = (state: Pick<FormField, 'mandatory' | 'enabled'>): FormSection[] => [
  {
    title: 'Abwesenheit',
    fields: [
      { type: 'text', name: 'place', label: 'Aufenthaltsort während der Abwesenheit', placeholder: 'Stadt' },
      { type: 'numeric', name: 'phone', label: 'Rufnummer für dringende Rückfragen' },
      { type: 'select', name: 'reason', label: 'Grund', items: reasons },
      { type: 'day', name: 'day', label: 'Erster Tag' },
      { type: 'money', name: 'costs', label: 'Voraussichtliche Reisekosten', currency: 'EUR' },
      { type: 'weekdays', name: 'weekdays', label: 'Arbeitstage' },
      { type: 'checkbox', name: 'paid', label: 'Entgeltfortzahlung' },
      { type: 'text', name: 'note', label: 'Bemerkung', multiline: true },
    ].map(field => ({ ...field, ...state }) as FormField),
  },
]

/**
 * Values take the form their fields hold: an item's id for `reason`, an ISO day, the amount as
 * typed text, and the weekdays as one text parted by commas.
 */
const filled = {
  place: 'Garmisch-Partenkirchen',
  phone: '08821 180700',
  reason: 1,
  day: '2026-02-16',
  costs: '1.250,50',
  weekdays: 'monday,wednesday',
  paid: true,
  note: 'Die Übergabe ist am Freitag davor besprochen.',
}
/**
 * `weekdays` and `paid` are missing here, so these two fields start from undefined instead of an
 * empty text.
 */
const empty = { place: '', phone: '', reason: '', day: '', costs: '', note: '' }

const anything: z.ZodType<FormValues, FormValues> = z.looseObject({})
/**
 * Being loose, it lets the fields it does not name pass. An empty text fails all three rules: it
 * is too short for `place`, no number for `reason` and no ISO date for `day`.
 */
const strict: z.ZodType<FormValues, FormValues> = z.looseObject({
  place: z.string().min(1, 'Bitte geben Sie an, wo Sie während der Abwesenheit zu erreichen sind'),
  reason: z.number('Bitte wählen Sie einen Grund aus'),
  day: z.iso.date('Bitte wählen Sie den ersten Tag aus'),
})

/** As features use it: the screen's button sends the form, or leads to the first field that is wrong. */
function InScreen() {
  // Undefined until the form has handed its function over, hence `submit?.()`. The setter gets `()
  // => action` because React would call a bare function as an updater and store its result.
  const [submit, setSubmit] = useState<() => Promise<void>>()
  return (
    <Providers>
      <ScreenProvider title="Abwesenheit beantragen" ctaTitle="Beantragen" onPressCTA={() => void submit?.()}>
        <Screen>
          <Form
            sections={createSections({})}
            schema={strict}
            defaultValues={{ ...filled, reason: '' }}
            setOnSubmit={action => setSubmit(() => action)}
          />
        </Screen>
      </ScreenProvider>
    </Providers>
  )
}

/**
 * "With errors" submits as soon as it gets the function, so `strict` refuses `place`, `reason` and
 * `day` without a tap.
 */
export const collection = new StoryCollection('Fields of a form', ScrollViewContainer)
  .add('Empty', () => <Form sections={createSections({})} schema={anything} defaultValues={empty} />)
  .add('Filled', () => <Form sections={createSections({})} schema={anything} defaultValues={filled} />)
  .add('Mandatory', () => (
    <Form sections={createSections({ mandatory: true })} schema={anything} defaultValues={empty} />
  ))
  .add('Disabled', () => (
    <Form sections={createSections({ enabled: false })} schema={anything} defaultValues={filled} />
  ))
  .add('With errors', () => (
    <Form
      sections={createSections({})}
      schema={strict}
      defaultValues={empty}
      setOnSubmit={submit => void submit()}
    />
  ))

/**
 * Drawn without `ScrollViewContainer`, as `InScreen` brings a `Screen` of its own.
 */
export const screens = new StoryCollection('Fields of a form', drawStory => <>{drawStory()}</>).add(
  'In a screen',
  () => <InScreen />,
)
