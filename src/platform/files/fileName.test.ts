import { toFileName } from './fileName'

test.each([
  ['.pdf', 'file.pdf'], // other apps know a file by its ending
  ['../../keys', 'file._.._keys'],
  ['', 'file'],
])('a file called "%s" is kept as "%s"', (name, kept) => {
  expect(toFileName(name)).toBe(kept)
})
