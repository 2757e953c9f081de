import { render, screen } from '@testing-library/react-native'

import { DescriptionHTML } from './DescriptionHTML'

const html =
  '<h1>Party</h1><p>Bring <b>a dish</b>,<br>please</p><ol><li>Salad</li><li>Cake</li></ol><p>Bye</p>'

test('a preview is one text, cut as a whole', async () => {
  await render(<DescriptionHTML compact description={html} />)
  expect(await screen.findByText('Party\nBring a dish,\nplease\n1. Salad\n2. Cake\nBye')).toBeOnTheScreen()
  expect(screen.root?.queryAll(element => element.props.numberOfLines === 2)).toHaveLength(1)
})

test('empty paragraphs take no line of a preview', async () => {
  const blank = '<p>Hello</p><p></p><p><br></p><p>all</p>'
  const asItStands = { normalizer: (text: string) => text }
  await render(<DescriptionHTML compact description={blank} />)
  expect(await screen.findByText('Hello\nall', asItStands)).toBeOnTheScreen()
  await render(<DescriptionHTML compact numberOfLines={null} description={blank} />)
  expect(await screen.findByText(/Hello\n\n+all/, asItStands)).toBeOnTheScreen()
})

test.each([true, false])(
  'a text nested without end can be read all the same (compact: %s)',
  async compact => {
    const description = `${'<div><b>'.repeat(2000)}Hello ${'</b></div>'.repeat(2000)}<p>all</p>`
    await render(<DescriptionHTML compact={compact} description={description} />)
    expect(await screen.findByText(/Hello/)).toBeOnTheScreen()
  },
)

test('the items of an ordered list are counted', async () => {
  await render(<DescriptionHTML description={html} />)
  expect(await screen.findByText('1.')).toBeOnTheScreen()
  expect(screen.getByText('2.')).toBeOnTheScreen()
})
