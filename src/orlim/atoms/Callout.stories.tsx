/*
 * Shows `Callout` in the catalogue, as four stories with controls, one for each variant, and as a
 * collection of fixed examples. Both put the callout into a row inside `Container`, so that they
 * show it under the same layout.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'

import { Container } from '@/orlim/catalogue/decorators'
import { type Story, StoryCollection, type StoryDescription } from '@/orlim/catalogue/story'

import { Callout, type CalloutProps } from './Callout'

const placeholder =
  'Vestibulum tempus imperdiet sem ac porttitor. Vivamus pulvinar commodo orci, suscipit porttitor velit elementum non.'

/**
 * A row makes the callout's `flexShrink` act on its width, as it does where it stands beside other
 * things.
 */
const inRow = (callout: ReactNode) => (
  <View style={{ flexDirection: 'row', justifyContent: 'center', width: '100%' }}>{callout}</View>
)

/**
 * The first decorator lies innermost, so the row stands within `Container`. The controls hide
 * `variant`, because each story sets it.
 */
const description: StoryDescription<CalloutProps> = {
  title: 'Callout',
  component: Callout,
  decorators: [drawStory => inRow(drawStory()), Container],
  argTypes: {
    title: { type: 'string' },
    iconName: { type: 'string' },
    description: { type: 'string' },
    compact: { type: 'boolean' },
    variant: { control: { type: 'select' }, options: ['info', 'success', 'warning', 'error'] },
  },
  args: { title: 'Callout', description: placeholder },
  parameters: { controls: { exclude: /variant/ } },
}
export default description

type CalloutStory = Story<CalloutProps>

export const InfoCallout: CalloutStory = { args: { variant: 'info' } }
export const SuccessCallout: CalloutStory = { args: { variant: 'success' } }
export const WarningCallout: CalloutStory = { args: { variant: 'warning' } }
export const ErrorCallout: CalloutStory = { args: { variant: 'error' } }

/**
 * The first two pass no `variant` and so come out as 'info'. The compact one draws its icon and
 * description, but not its title.
 */
export const useCases = new StoryCollection('Callout Use Cases', Container)
  .add('Info Callout with title and description', () =>
    inRow(<Callout title="Information message" description={placeholder} />),
  )
  .add('Info Compact callout', () =>
    inRow(<Callout compact title="Compact Callout" description="Info message" />),
  )
  .add('Warning Callout', () =>
    inRow(<Callout variant="warning" title="Warning message" description={placeholder} />),
  )
  .add('Success callout', () =>
    inRow(<Callout variant="success" title="Success message" description={placeholder} />),
  )
  .add('Error callout', () =>
    inRow(<Callout variant="error" title="Error message" description={placeholder} />),
  )
