import { createMessageReader } from './pageMessages'

test('only what is said twice in a row is dropped, and what is no message changes nothing', () => {
  const read = createMessageReader()
  const texts = ['ready', 'signed', 'signed', 'ready', 'signed'].map(type => JSON.stringify({ type }))
  // The four inserted texts are one that is not JSON, a string, null and an array. The second
  // "signed" after them is still dropped, so they did not reset the memory.
  texts.splice(2, 0, 'signed', '"signed"', 'null', '[]')
  expect(texts.map(text => read(text)?.type)).toEqual([
    'ready',
    'signed',
    ...[undefined, undefined, undefined, undefined, undefined],
    'ready',
    'signed',
  ])
  // Without a type there is nothing to compare, so equal messages both pass.
  expect([read('{}'), read('{}')]).toEqual([{}, {}])
})
