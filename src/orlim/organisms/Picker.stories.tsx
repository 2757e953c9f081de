/*
 * Shows the picker as a single choice on a screen, once with three options and once with a
 * thousand. `Choices` holds the selection and feeds each pressed value back in, which is what
 * moves the mark.
 */
import { useState } from 'react'

import { Providers } from '@/orlim/catalogue/Providers'
import { withoutInsets } from '@/orlim/catalogue/decorators'
import { StoryCollection } from '@/orlim/catalogue/story'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { Picker, type PickerOption } from './Picker'

function Choices({ title, items }: { title: string; items: PickerOption<number>[] }) {
  // Both stories start from 30: "30 Minuten" among the delays, but "Projekt 31" among the
  // projects, whose values count from 0. The type admits `null` because the "Keine" row hands that
  // on.
  const [selected, setSelected] = useState<number | null>(30)
  return (
    <Providers>
      <ScreenProvider title={title}>
        <Screen withScroll={false}>
          <Picker noneLabel="Keine" items={items} selectedValues={[selected]} onValueChange={setSelected} />
        </Screen>
      </ScreenProvider>
    </Providers>
  )
}

const delays = [15, 30, 60].map(value => ({
  value,
  label: `${value} Minuten`,
  subLabel: 'nach dem geplanten Ende',
}))
const projects = Array.from({ length: 1000 }, (_, value) => ({ value, label: `Projekt ${value + 1}` }))

export const collection = new StoryCollection('Picker', withoutInsets)
  .add('A few choices', () => <Choices title="Erinnerung" items={delays} />)
  .add('A thousand choices', () => <Choices title="Projekt" items={projects} />)
