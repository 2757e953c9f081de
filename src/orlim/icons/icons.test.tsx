/*
 * Renders both kinds of icon and checks what is drawn for known and unknown names, and when an
 * icon counts as a button. A later render in the same test replaces what `screen` reads.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { baseColors } from '@/orlim/foundations/baseTheme'

import { drawings, fallbackDrawing } from './generated/drawings'
import { IconFont } from './IconFont'
import { VectorIcon } from './VectorIcon'

/**
 * The whole tree as text, so that a path or glyph is found however deeply it is nested.
 */
const drawn = () => JSON.stringify(screen.toJSON())

test('a vector icon comes from the set of its size, and from none it is the fallback drawing', async () => {
  // Without a size the medium set is searched.
  await render(<VectorIcon icon="gift" />)
  expect(drawn()).toContain(drawings.gift)
  await render(<VectorIcon icon="gift" size="tiny" />)
  expect(drawn()).toContain(drawings[fallbackDrawing])
})

test('a glyph that the server names and the font lacks shows the fallback drawing', async () => {
  await render(<IconFont name="a-category-of-tomorrow" size={24} />)
  expect(drawn()).toContain('\uE8FF')
})

test('an icon is silent decoration until it can be pressed', async () => {
  const onPress = jest.fn()
  await render(<IconFont name="cross" size={24} color={baseColors.grey800} />)
  expect(screen.queryByRole('button')).toBeNull()
  await render(<IconFont name="cross" size={24} onPress={onPress} />)
  // "Close" is the translated meaning that `iconLabel` holds for "cross".
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }))
  expect(onPress).toHaveBeenCalledTimes(1)
})
