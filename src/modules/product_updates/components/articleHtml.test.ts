/*
 * Pins down which HTML toHtml makes of an article, and when it gives up and returns undefined.
 * Small builders put together documents in the shape that the renderer reads, and each row of the
 * table pairs one such string with the expected result.
 */
import { toHtml } from './articleHtml'

const span = (value: string, ...marks: string[]) => ({ type: 'span', value, marks })
const paragraph = (...children: object[]) => ({ type: 'paragraph', children })
/**
 * Blocks and links stay empty even where a node points to a record, which is the state that toHtml
 * has to cope with.
 */
const article = (...children: object[]) =>
  JSON.stringify({ value: { schema: 'dast', document: { type: 'root', children } }, blocks: [], links: [] })

/**
 * An article counts as readable when its first node starts with text. Rows about a later node
 * begin with this one, so that their result depends on that node.
 */
const opening = paragraph(span('Hello'))

// The same block gives undefined as the first node, where text is expected, but merely drops out
// after an opening. A kind of node that the renderer doesn't know costs the whole article, even
// after a good opening.
test.each([
  ['', undefined],
  ['{"value": ', undefined],
  ['null', undefined],
  [article(), undefined],
  [article({ type: 'block', item: '1' }, opening), undefined],
  [article(paragraph(span(''))), undefined],
  [article(opening, { type: 'hologram', children: [span('?')] }), undefined],
  [article(paragraph(span('<b>'), span('Bold', 'strong'))), '<p>&lt;b&gt;<strong>Bold</strong></p>'],
  [
    article(opening, {
      type: 'list',
      style: 'bulleted',
      children: [{ type: 'listItem', children: [paragraph(span('One'))] }],
    }),
    '<p>Hello</p><ul><li>One</li></ul>',
  ],
  [
    article(opening, { type: 'blockquote', attribution: 'A < B', children: [paragraph(span('So'))] }),
    '<p>Hello</p><p class="md-block-blockquote">So</p><p class="md-block-blockquote">— A &lt; B</p>',
  ],
  [article(opening, { type: 'block', item: '1' }), '<p>Hello</p>'],
  [article(opening, paragraph({ type: 'inlineItem', item: '1' }, span('!'))), '<p>Hello</p><p>!</p>'],
  [
    article(opening, paragraph({ type: 'itemLink', item: '1', children: [span('there')] })),
    '<p>Hello</p><p>there</p>',
  ],
  [
    article(opening, paragraph({ type: 'link', url: 'javascript:alert(1)', children: [span('there')] })),
    '<p>Hello</p><p>there</p>',
  ],
  [
    article(opening, paragraph({ type: 'link', url: 'https://a.test/?b=1', children: [span('there')] })),
    '<p>Hello</p><p><a href="https://a.test/?b=1">there</a></p>',
  ],
])('reads %j', (content, html) => {
  expect(toHtml(content)).toBe(html)
})
