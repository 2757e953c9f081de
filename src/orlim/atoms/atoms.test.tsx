/*
 * Draws the small building blocks one at a time and checks them as a user meets them: texts by
 * their words, controls by role, name and state, callbacks by the calls that a mock collected.
 * Where a test draws twice, `screen` looks at the newer drawing, while a mock made before both
 * goes on counting. Draws, presses and events are awaited, so that the updates they cause are in
 * the tree before the next check.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { observable, runInAction } from 'mobx'
import { PixelRatio, StyleSheet } from 'react-native'

import { Avatar } from './Avatar'
import { Callout } from './Callout'
import { CheckBox } from './CheckBox'
import { Expandable } from './Expandable'
import { ListCard } from './ListCard'
import { RadioButton } from './RadioButton'
import { TextComponent } from './TextComponent'

test('the size key is a name, the family carries the weight, and an own style wins entry by entry', async () => {
  await render(
    <TextComponent fontSize="24" fontWeight="semibold" uppercase style={{ fontSize: 16 }}>
      Shifts
    </TextComponent>,
  )
  // Only `fontSize` is replaced: the line height of 32 still belongs to the key "24". The weight
  // is in the name of the font, so `fontWeight` stays at '400' even for semibold.
  expect(StyleSheet.flatten(screen.getByText('Shifts').props.style)).toMatchObject({
    fontSize: 16,
    lineHeight: 32,
    fontFamily: 'InterSemiBold',
    fontWeight: '400',
    letterSpacing: 1,
    color: '#1E1E31',
  })
})

test('where letters stop growing, so do their lines, also those of an own height', async () => {
  await render(
    <>
      <TextComponent>free</TextComponent>
      <TextComponent maxFontSizeMultiplier={1.5}>limited</TextComponent>
      <TextComponent maxFontSizeMultiplier={1.5} style={{ lineHeight: 40 }}>
        own
      </TextComponent>
    </>,
  )
  const heightOf = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style).lineHeight
  expect(PixelRatio.getFontScale()).toBe(2) // the phone multiplies them by it
  // A limit of 1.5 under a font scale of 2 leaves 1.5 / 2 of the line height: 20 becomes 15 and an
  // own 40 becomes 30. Multiplied by 2 on the phone, 15 gives 30, which is 20 * 1.5.
  expect(['free', 'limited', 'own'].map(heightOf)).toEqual([20, 15, 30])
})

test('a check box only tells what it should become; a locked one tells nothing', async () => {
  const onChange = jest.fn()
  await render(<CheckBox isChecked label="Round trip" onChange={onChange} />)
  await fireEvent.press(screen.getByRole('checkbox', { name: 'Round trip', checked: true }))
  expect(onChange.mock.calls).toEqual([[false]])

  await render(<CheckBox disabled isChecked={false} label="09:00" tagText="Booked" onChange={onChange} />)
  await fireEvent.press(screen.getByRole('checkbox', { name: '09:00, Booked', disabled: true }))
  // The mock is the one from the first half: its single call is that of the unlocked box, so the
  // locked one added none.
  expect(onChange).toHaveBeenCalledTimes(1)
})

test('an avatar whose photo can not be loaded shows the initials', async () => {
  await render(<Avatar size="s40" label="Ada Lovelace" avatarUri="/ada.png" />)
  expect(screen.queryByText('AL')).toBeNull()
  // Two elements bear the label. The second one takes the load error, so the order in the tree
  // matters here.
  const [, photo] = screen.getAllByLabelText('Ada Lovelace')
  await fireEvent(photo!, 'error', { nativeEvent: { error: '404' } })
  expect(screen.getByText('AL')).toBeOnTheScreen()
})

test('a radio button hands back the value that it stands for', async () => {
  const onChange = jest.fn()
  await render(<RadioButton isChecked={false} value={7} label="Berlin" onChange={onChange} />)
  await fireEvent.press(screen.getByRole('radio', { name: 'Berlin', checked: false }))
  expect(onChange).toHaveBeenCalledWith(7)
})

test('a callout shows its list in place of the description, and neither title nor list when compact', async () => {
  const list = [{ title: 'Monday', description: 'Closed' }]
  await render(<Callout title="Holidays" description="None" list={list} />)
  expect(screen.getByText('Closed')).toBeOnTheScreen()
  expect(screen.queryByText('None')).toBeNull()
  await render(<Callout compact title="Holidays" description="None" list={list} />)
  expect(screen.getByText('None')).toBeOnTheScreen()
  // One pattern for both words: a match of either the title or the list would fail the check.
  expect(screen.queryByText(/Holidays|Closed/)).toBeNull()
})

test('an item of a list card draws itself anew without its neighbours', async () => {
  const [ada, carlos] = [observable({ name: 'Ada' }), observable({ name: 'Carlos' })]
  const renderItem = jest.fn(({ item }: { item: typeof ada }) => <TextComponent>{item.name}</TextComponent>)
  await render(<ListCard items={[ada, carlos]} renderItem={renderItem} />)
  // Forgets the calls of the first drawing, so that those checked below come from the change of
  // the name alone.
  renderItem.mockClear()
  await act(async () => runInAction(() => (ada.name = 'Ada Lovelace')))
  expect(screen.getByText('Ada Lovelace')).toBeOnTheScreen()
  // Exactly one call, for Ada: a redraw of the whole list would have added one for Carlos.
  expect(renderItem.mock.calls).toEqual([[{ item: ada }]])
})

test('an expandable section opens and closes by its header', async () => {
  const onToogle = jest.fn()
  await render(
    <Expandable
      initial={false}
      header={isOpen => <TextComponent>{isOpen ? 'Less' : 'More'}</TextComponent>}
      footer={() => null}
      onToogle={onToogle}
    >
      <TextComponent>Body</TextComponent>
    </Expandable>,
  )
  expect(screen.queryByText('Body')).toBeNull()
  await fireEvent.press(screen.getByRole('button', { name: 'More', expanded: false }))
  // The body may come and go later than the press, so the test waits for both instead of looking
  // once.
  await screen.findByText('Body')
  await fireEvent.press(screen.getByRole('button', { name: 'Less', expanded: true }))
  await waitFor(() => expect(screen.queryByText('Body')).toBeNull())
  // One call for opening and one for closing; the first drawing made none.
  expect(onToogle).toHaveBeenCalledTimes(2)
})
