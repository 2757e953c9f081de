import type { Page } from 'playwright-core'

/** Collects what no journey may leave behind: console errors, and exceptions that nobody caught. */
export function watchConsole(page: Page, provoked: readonly string[]) {
  const complaints: string[] = []
  page.on('pageerror', error => complaints.push(error.stack ?? error.message))
  page.on('console', message => {
    if (message.type() !== 'error') return
    const { url } = message.location()
    const isOwnFault =
      message.text().startsWith('Failed to load resource') &&
      provoked.some(path => new URL(url).pathname.startsWith(path))
    if (!isOwnFault) complaints.push(`${message.text()}\n    at ${url}`)
  })
  return complaints
}
