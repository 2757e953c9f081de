/*
 * Checks that `DescriptionHTML` keeps the words of a text readable, whatever its markup, both
 * whole and as a compact preview. Most tests look for the joined text on the screen; `ErrorLogger`
 * shows whether a text went through the engine or failed in it. The lookups wait with `findBy`, so
 * the text need not be there right after the render.
 */
import { TRenderEngine } from '@native-html/render'
import { render, screen } from '@testing-library/react-native'

import { ErrorLogger } from '@/core/logging'

import { DescriptionHTML } from './DescriptionHTML'

const html =
  '<h1>Party</h1><p>Bring <b>a dish</b>,<br>please</p><ol><li>Salad</li><li>Cake</li></ol><p>Bye</p>'

test('a preview is one text, cut as a whole', async () => {
  await render(<DescriptionHTML compact description={html} />)
  expect(await screen.findByText('Party\nBring a dish,\nplease\n1. Salad\n2. Cake\nBye')).toBeOnTheScreen()
  // Exactly one element carries the limit of two lines, so it holds for the whole preview and not
  // for each paragraph.
  expect(screen.root?.queryAll(element => element.props.numberOfLines === 2)).toHaveLength(1)
})

test('empty paragraphs take no line of a preview', async () => {
  const blank = '<p>Hello</p><p></p><p><br></p><p>all</p>'
  // The library collapses white space before it compares, which would hide an extra blank line;
  // this keeps the line breaks as they are.
  const asItStands = { normalizer: (text: string) => text }
  await render(<DescriptionHTML compact description={blank} />)
  expect(await screen.findByText('Hello\nall', asItStands)).toBeOnTheScreen()
  await render(<DescriptionHTML compact numberOfLines={null} description={blank} />)
  // Without a line limit the blank paragraphs stay: the pattern needs at least two line breaks.
  expect(await screen.findByText(/Hello\n\n+all/, asItStands)).toBeOnTheScreen()
})

test.each([true, false])(
  'a text nested without end can be read all the same (compact: %s)',
  async compact => {
    // Makes 4000 nested elements, a hard trial for code that calls itself once per level.
    const description = `${'<div><b>'.repeat(2000)}Hello ${'</b></div>'.repeat(2000)}<p>all</p>`
    await render(<DescriptionHTML compact={compact} description={description} />)
    expect(await screen.findByText(/Hello/)).toBeOnTheScreen()
  },
)

// Several rows use names that plain JavaScript objects inherit, such as `constructor`, `valueOf`
// and `toString`; a careless lookup by id, class or tag would find those members. Others bring
// unknown tags, a script, or a tag cut off in the middle.
test.each([
  '<h2 id="constructor">Hello all</h2>',
  '<body id="valueOf"><p id="__proto__">Hello all</p></body>',
  '<p class="md-block-paragraph toString">Hello all</p>',
  '<constructor>Hello all</constructor>',
  '<constructor></constructor><p>Hello<o:p></o:p> <a href="https://quorvelle.test">all</a></p>',
  '<quoted-reply><font color="red">Hello all</font></quoted-reply>',
  'Hello<font color="red"> </font>all',
  '<details><summary>Hello all</summary></details><script>alert(1)</script>',
  '<p>Hello all</p><p class="cut',
])('%s is drawn, with its words', async description => {
  const report = jest.spyOn(ErrorLogger, 'trackError')
  for (const compact of [true, false]) {
    await render(<DescriptionHTML compact={compact} description={description} />)
    expect(await screen.findByText('Hello all')).toBeOnTheScreen()
    expect(screen.queryByText(/alert/)).toBeNull()
  }
  expect(report).not.toHaveBeenCalled()
})

test('a text that breaks the HTML engine stands there as plain words', async () => {
  const { buildTTree } = TRenderEngine.prototype
  // Fails just for texts with '<b' and passes others on to the real method, called with the engine
  // as `this`.
  jest.spyOn(TRenderEngine.prototype, 'buildTTree').mockImplementation(function (this: TRenderEngine, text) {
    if (text.includes('<b')) throw new Error('unheard of')
    return buildTTree.call(this, text)
  })
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const report = jest.spyOn(ErrorLogger, 'trackError').mockImplementation(() => {})
  for (const compact of [true, false]) {
    await render(<DescriptionHTML compact={compact} description="Fish &amp; <b>chips</b> <b" />)
    expect(await screen.findByText('Fish & chips')).toBeOnTheScreen()
  }
  // The same mounted component gets a new text, so an earlier failure must not stick to it: the
  // marker '1.' shows that the engine is at work again.
  await screen.rerender(<DescriptionHTML description="<ol><li>Soup</li></ol>" />) // as the next row of a list
  expect(await screen.findByText('1.')).toBeOnTheScreen()
  // One report for each of the two forms; the new text adds none.
  expect(report).toHaveBeenCalledTimes(2)
  jest.restoreAllMocks()
})

test('the items of an ordered list are counted, but for one that only holds a list of its own', async () => {
  const list = '<ol><li>Salad</li><li><ul><li>Cress</li></ul></li><li>Cake</li></ol>'
  await render(<DescriptionHTML description={list} />)
  // The middle item holds nothing but a list and gets no number, so 'Cake' is 2 and not 3.
  expect((await screen.findAllByText(/^\d/)).map(({ props }) => props.children)).toEqual(['1.', '2.'])
  await render(<DescriptionHTML compact description={list} />)
  expect(await screen.findByText('1. Salad\n• Cress\n2. Cake')).toBeOnTheScreen()
})
