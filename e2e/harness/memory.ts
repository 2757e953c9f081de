import type { Page } from 'playwright-core'

/** Every text that the page still holds, once the browser has let go of what nobody needs any more. */
export async function readMemory(page: Page): Promise<string[]> {
  const browser = await page.context().newCDPSession(page)
  const chunks: string[] = []
  browser.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk))
  await browser.send('HeapProfiler.collectGarbage')
  await browser.send('HeapProfiler.takeHeapSnapshot')
  await browser.detach()
  return JSON.parse(chunks.join('')).strings
}
