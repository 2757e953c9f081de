/*
 * Checks `Button` by its role, its flattened style, the order of its contents and its calls.
 * `draw` hands in one shared `onPress` mock, which a test may override by its props. `button`,
 * `style` and `content` look at the screen anew on each call, so they have to be called again
 * after each render or event.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'

import { darkButtonColors } from '@/orlim/foundations/buttonColors'
import { colors } from '@/orlim/foundations/tokens'

import { Button, type ButtonProps } from './Button'

const onPress = jest.fn()
const draw = (props: Partial<ButtonProps>) => render(<Button onPress={onPress} {...props} />)
const button = () => screen.getByRole('button')
const style = () => StyleSheet.flatten(button().props.style)
/** What the button holds, in the order in which it is seen. */
const content = () =>
  JSON.stringify(screen.toJSON()).match(
    /(?<="type":")ActivityIndicator|(?<="fontFamily":")quorvelle|(?<=\[")Save/g,
  )

// The mock outlives a test, so without this the counts would run on from one test to the next.
beforeEach(() => onPress.mockClear())

test('a title and an icon lie side by side, with less room on the icon’s side', async () => {
  await draw({ title: 'Save', icon: 'plus' })
  expect(style()).toMatchObject({
    minHeight: 48,
    borderRadius: 12,
    paddingLeft: 12,
    paddingRight: 20,
    opacity: 1,
  })
  expect(content()).toEqual(['quorvelle', 'Save'])

  // The variant wins over `iconPosition` here: the icon moves behind the title, and the paddings
  // of 12 and 20 change sides with it.
  await draw({ title: 'Save', icon: 'plus', variant: 'transparent', iconPosition: 'left' })
  expect(content()).toEqual(['Save', 'quorvelle'])
  expect(style()).toMatchObject({ paddingLeft: 20, paddingRight: 12 })
})

test('an icon alone makes a square that still has a name', async () => {
  // `fullWidth` is passed to show that it does not stretch a button without a title. The name
  // 'Delete' is derived from the icon, as no title or label is given.
  await draw({ icon: 'delete', size: '300', fullWidth: true })
  expect(style()).toMatchObject({ width: 32, height: 32 })
  expect(screen.getByTestId('icon-button-delete')).toBe(screen.getByRole('button', { name: 'Delete' }))
})

// Each row gives the wording, the props, the contents and the opacity. Loading leaves the opacity
// at 1, so the two dead states can be told apart.
test.each<[string, Partial<ButtonProps>, string[], number]>([
  ['while loading, its spinner in the icon’s place', { loading: true }, ['ActivityIndicator', 'Save'], 1],
  ['when it is not enabled, at half opacity', { enabled: false }, ['quorvelle', 'Save'], 0.5],
])('a button is dead %s', async (_, props, expected, opacity) => {
  await draw({ title: 'Save', icon: 'plus', ...props })
  expect(content()).toEqual(expected)
  expect(style().opacity).toBe(opacity)
  expect(button()).toBeDisabled()
  await fireEvent.press(button())
  expect(onPress).not.toHaveBeenCalled()
})

test('it changes its colours under the finger and calls back once', async () => {
  await draw({ title: 'Save', variant: 'positive', isDark: true })
  // The colour is read between the two events, because the pressed state lasts from `pressIn` to
  // `pressOut`. The press is sent by itself afterwards, so a count of one also shows that neither
  // of the others calls back.
  await fireEvent(button(), 'pressIn')
  expect(style().backgroundColor).toBe(darkButtonColors.positive.containerFeedback)
  await fireEvent(button(), 'pressOut')
  await fireEvent.press(button())
  expect(style().backgroundColor).toBe(darkButtonColors.positive.container)
  expect(onPress).toHaveBeenCalledTimes(1)
})

test('only a variant with a border colour has a border, and borderless takes it away', async () => {
  await draw({ title: 'Save', variant: 'dashed' })
  expect(style()).toMatchObject({
    borderWidth: 2,
    borderStyle: 'dashed',
    backgroundColor: colors.transparent,
  })
  await draw({ title: 'Save', variant: 'dashed', borderless: true })
  // Asks for the key to be absent; a border of width 0 would fail too.
  expect(style()).not.toHaveProperty('borderWidth')
})

test('without title and icon there is no button', async () => {
  await draw({})
  expect(screen.toJSON()).toBeNull()
})
