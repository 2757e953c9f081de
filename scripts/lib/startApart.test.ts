/*
 * Runs a rewritten script in a context of its own and compares the order of what ran.
 */
import { runInNewContext } from 'node:vm'
import { putStartApart } from './startApart'

test('the app starts when its first script has ended, module by module as before', async () => {
  const ran: unknown[] = []
  const script = putStartApart('ran.push("read");\n__r(56);\n__r(0);') + 'ran.push("ended")'
  runInNewContext(script, { ran, queueMicrotask, __r: (id: number) => ran.push(id) })
  // The start was queued earlier, so it runs before this continues.
  await Promise.resolve()
  expect(ran).toEqual(['read', 'ended', 56, 0])
})
