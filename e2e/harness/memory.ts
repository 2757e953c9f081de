import type { Page } from 'playwright-core'

/** Every text that the page still holds, once page and browser have let go of what nobody needs any more. */
export async function readMemory(page: Page): Promise<string[]> {
  // Screens that have just gone still have to clear up, and a look takes many seconds where the machine is busy.
  await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 500)))
  const browser = await page.context().newCDPSession(page)
  const chunks: string[] = []
  browser.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk))
  await browser.send('HeapProfiler.collectGarbage')
  await browser.send('HeapProfiler.takeHeapSnapshot')
  await browser.detach()
  return JSON.parse(chunks.join('')).strings
}
