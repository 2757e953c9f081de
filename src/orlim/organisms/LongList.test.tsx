import { fireEvent, render, screen } from '@testing-library/react-native'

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
const isShown = (text: string) => screen.queryByText(text) !== null

test.each<[string, Props, string[]]>([
  ['nothing at all', {}, ['Nothing']],
  ['nothing yet', { isLoading: true }, []],
  ['nothing, as it failed', { hasFailed: true, onRefresh: jest.fn() }, ['Try again']],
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
  expect(texts.filter(text => screen.queryAllByText(text).length > 0)).toEqual(expected)
})

test('a page that could not be had is asked for again by a press, and not by scrolling', async () => {
  const loadMore = jest.fn().mockRejectedValueOnce(new Error('No answer')).mockResolvedValue(undefined)
  await render(listOf({ items: [1, 2], onEndReached: loadMore }))
  await screen.findByText('Try again')
  await screen.rerender(listOf({ items: [1, 2], onEndReached: loadMore }))
  expect(loadMore).toHaveBeenCalledTimes(1)

  await fireEvent.press(screen.getByText('Try again'))
  expect(loadMore).toHaveBeenCalledTimes(2)
  expect(isShown('Try again')).toBe(false)
})
