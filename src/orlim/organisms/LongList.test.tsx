/*
 * Checks what the list shows for each mix of rows, loading and failure, and how often it asks for
 * the next page.
 */
import { render, screen } from '@testing-library/react-native'

import { ListRow } from '@/orlim/molecules/ListRow'

import { LongList } from './LongList'

type Props = Partial<Parameters<typeof LongList<number>>[0]>
const listOf = (props: Props) => (
  <LongList
    empty={<ListRow title="Nothing" />}
    renderItem={({ item }) => <ListRow title={`Row ${item}`} />}
    {...props}
  />
)
/**
 * A page that failed to load: it can be tried again, but has no `load`.
 */
const LOST = { retry: jest.fn(), isLoading: false }

test.each<[string, Props, string[]]>([
  ['nothing at all', {}, ['Nothing']],
  ['nothing yet', { isLoading: true }, []],
  ['nothing, as it failed', { hasFailed: true, onRefresh: jest.fn() }, ['Try again']],
  ['nothing, as its first page was lost', { nextPage: LOST }, ['Try again']],
  ['rows, and that others were lost', { items: [1], nextPage: LOST }, ['Try again', 'Row 1']],
  ['rows, though a reload has failed', { items: [1], hasFailed: true, onRefresh: jest.fn() }, ['Row 1']],
  [
    'one record in two sections',
    {
      sections: [
        { title: 'Now', items: [1] },
        { title: 'Past', items: [1] },
      ],
    },
    ['Now', 'Past', 'Row 1'],
  ],
  ['sections of which none has rows', { sections: [{ title: 'Now', items: [] }] }, ['Nothing']],
])('it shows %s', async (_name, props, expected) => {
  await render(listOf(props))
  const texts = ['Nothing', 'Try again', 'Now', 'Past', 'Row 1']
  // The matches come in the order of `texts`, not in that of the screen, so "Try again" stands
  // before "Row 1" in the table. A text that is there twice counts once.
  expect(texts.filter(text => screen.queryAllByText(text).length > 0)).toEqual(expected)
})

test('the next page is asked for at the end of the list, and once more when there is another way to it', async () => {
  const [load, loadAfterRefresh] = [jest.fn(), jest.fn()]
  const items = [1, 2]
  await render(listOf({ items, nextPage: { load, isLoading: false } }))
  // With the same items and the same `load` the list keeps its data, so the end is not announced
  // again.
  await screen.rerender(listOf({ items, nextPage: { load, isLoading: true } }))
  expect(load).toHaveBeenCalledTimes(1)
  // A new `load` makes new data of the same items, and the library then announces the end once
  // more.
  await screen.rerender(listOf({ items, nextPage: { load: loadAfterRefresh, isLoading: false } }))
  expect(loadAfterRefresh).toHaveBeenCalledTimes(1)
})
