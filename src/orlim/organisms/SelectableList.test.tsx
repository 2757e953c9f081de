/*
 * Tests the plain and the sectioned list together, as they share selection and search. The first
 * test follows the mark after a tap and after a new prop; the second types searches and reads
 * which rows and headings remain.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { SectionedSelectableList } from './SectionedSelectableList'
import { SelectableList } from './SelectableList'

const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search'), text)
/**
 * Reads every button on the screen in order, not just rows, which is why "Cancel" heads the
 * expected lists.
 */
const shownTitles = () => screen.getAllByRole('button').map(row => row.props.accessibilityLabel)

const isMarked = (title: string) =>
  screen.getByRole('button', { name: title }).props.accessibilityState.selected

test('the mark moves at the tap, and again when the caller chooses', async () => {
  const handleSelected = jest.fn()
  const list = (selected: string) => (
    <SelectableList
      items={['Berlin', 'Cadiz', 'Évora']}
      itemTitle={city => city}
      selected={selected}
      onSelected={handleSelected}
    />
  )
  const { rerender } = await render(list('Berlin'))
  await fireEvent.press(screen.getByText('Cadiz'))
  // The caller still passes "Berlin" here, so the mark has moved without waiting for a new prop.
  expect([isMarked('Berlin'), isMarked('Cadiz')]).toEqual([false, true])
  expect(handleSelected).toHaveBeenCalledWith('Cadiz')

  // The caller's new choice wins over the tapped "Cadiz".
  await rerender(list('Évora'))
  expect([isMarked('Cadiz'), isMarked('Évora')]).toEqual([false, true])
})

test('a search keeps what contains the text as typed, and only sections with something found', async () => {
  const entries = (...titles: string[]) => titles.map(title => ({ value: title, title }))
  await render(
    <SectionedSelectableList
      sections={[
        { title: 'Cities', data: entries('Cadiz', 'Évora') },
        { title: 'Rivers', data: entries('Ebro') },
      ]}
      onSelected={() => {}}
    />,
  )
  // Lower-cased, "E" becomes "e", which is in "Ebro" but not in "Évora", as "é" is another letter.
  // "Cities" is left without rows and loses its heading.
  await type('E')
  expect(shownTitles()).toEqual(['Cancel', 'Ebro'])
  expect(screen.queryByText('Cities')).toBeNull()
  // Case is still ignored for accented letters: "Évora" becomes "évora" and matches.
  await type('é')
  expect(shownTitles()).toEqual(['Cancel', 'Évora'])
})
