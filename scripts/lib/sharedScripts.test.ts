/*
 * Gives findUnreachable hand-written modules in the bundler's form, one per line because its
 * pattern ends at a line's end.
 */
import { findUnreachable } from './sharedScripts'

const writeModule = (id: number, needed: string) =>
  `__d(function(g,r,i,a,m,e,d){"use strict";r(d[0])},${id},${needed});`

test('what is loaded late is found where it has an address, and not in the shared script', () => {
  const loader = writeModule(2, '[]')
  const late = '{"0":2,"1":7,"paths":{"7":"/screen.js"}}'
  expect(findUnreachable([writeModule(1, late), loader].join('\n'))).toEqual([])
  // Module 3 finds 2, but 9 is neither there nor among its late ones.
  expect(findUnreachable([writeModule(1, late), writeModule(3, '[2,9]'), loader].join('\n'))).toEqual([9])
})
