/*
 * Shows `Button` in the catalogue in two ways: as stories with controls, and as a collection of
 * fixed layouts. The stories name their variant and what else differs, and share the args of
 * `description`. The layouts pass their props by hand, so what they leave out falls to the
 * defaults of `Button` itself.
 */
import type { ReactElement } from 'react'
import { View } from 'react-native'

import { Container } from '@/orlim/catalogue/decorators'
import { type Story, StoryCollection, type StoryDescription } from '@/orlim/catalogue/story'
import { spacing } from '@/orlim/foundations/tokens'

import { Button, type ButtonProps } from './Button'

/**
 * The controls hide `variant`, since each story fixes its own.
 */
const description: StoryDescription<ButtonProps> = {
  title: 'Button',
  component: Button,
  decorators: [Container],
  argTypes: {
    size: { control: { type: 'radio' }, options: ['300', '400', '500'] },
    enabled: { type: 'boolean' },
    isDark: { type: 'boolean' },
    fullWidth: { type: 'boolean' },
    icon: { type: 'string' },
    onPress: { action: 'onPress' },
  },
  args: { title: 'Button', size: '500', enabled: true, isDark: false, fullWidth: false, icon: 'plus' },
  parameters: { controls: { exclude: /variant/ } },
}
export default description

type ButtonStory = Story<ButtonProps>
/**
 * Names `title` as undefined on purpose: spread into a story's args it stands against the shared
 * 'Button', and without a title `Button` draws its square form.
 */
const iconOnly = { title: undefined, icon: 'plus' } as const

export const SolidButton: ButtonStory = { args: { variant: 'solid' } }
/**
 * The spinner takes the place of the shared icon, and the button can't be pressed meanwhile.
 */
export const LoaderButton: ButtonStory = { args: { variant: 'solid', loading: true } }
export const GhostButton: ButtonStory = { args: { variant: 'ghost' } }
export const PositiveButton: ButtonStory = { args: { variant: 'positive' } }
export const NegativeButton: ButtonStory = { args: { variant: 'negative' } }
export const DashedButton: ButtonStory = { args: { variant: 'dashed' } }
/**
 * This variant puts its icon behind the title, whatever `iconPosition` says.
 */
export const TransparentButton: ButtonStory = { args: { variant: 'transparent' } }
export const SolidIconButton: ButtonStory = { args: { variant: 'solid', ...iconOnly } }
export const GhostIconButton: ButtonStory = { args: { variant: 'ghost', ...iconOnly } }
export const PositiveIconButton: ButtonStory = { args: { variant: 'positive', ...iconOnly } }
export const NegativeIconButton: ButtonStory = { args: { variant: 'negative', ...iconOnly } }
export const DashedIconButton: ButtonStory = { args: { variant: 'dashed', ...iconOnly } }
export const TransparentIconButton: ButtonStory = { args: { variant: 'transparent', ...iconOnly } }

const doNothing = () => {}
const longTitle = 'Button with really really really really long title'

/**
 * Both wrappers have `flex: 1`, so they halve the room left by the gap however long the titles
 * are; a long one has to wrap or shrink within its half.
 */
const sideBySide = (left: ReactElement, right: ReactElement) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', width: '100%' }}>
    <View style={{ flex: 1 }}>{left}</View>
    <View style={{ flex: 1, marginLeft: spacing.sm }}>{right}</View>
  </View>
)

/**
 * Buttons without a `variant` are solid ones. `onPress` is required, hence `doNothing`.
 */
export const useCases = new StoryCollection('Button Use Cases', Container)
  .add('Two buttons in a row', () =>
    sideBySide(
      <Button variant="ghost" title="Break" icon="coffee" onPress={doNothing} />,
      <Button title="Clock-in" icon="clock" onPress={doNothing} />,
    ),
  )
  .add('Button with really long title', () => <Button title={longTitle} icon="clock" onPress={doNothing} />)
  .add('Two buttons with really long title in a row', () =>
    sideBySide(
      <Button variant="ghost" title={longTitle} icon="coffee" onPress={doNothing} />,
      <Button title={longTitle} icon="clock" onPress={doNothing} />,
    ),
  )
