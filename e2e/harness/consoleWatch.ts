import type { Page } from 'playwright-core'

/** Collects what no journey may leave behind: console errors, and exceptions that nobody caught. */
export function watchConsole(page: Page, provoked: readonly string[]) {
  const complaints: string[] = []
  /** A question that is still on its way when somebody signs out is rightly refused. */
  let isSignedOut = false
  page.on('request', request => {
    const call = `${request.method()} ${new URL(request.url()).pathname}`
    if (call === 'DELETE /platform/sessions') isSignedOut = true
    if (call === 'POST /platform/users/api/sign_in') isSignedOut = false
  })
  page.on('pageerror', error => complaints.push(error.stack ?? error.message))
  page.on('console', message => {
    if (message.type() !== 'error') return
    const { url } = message.location()
    if (isSignedOut && message.text().includes('status of 401')) return
    const isOwnFault =
      message.text().startsWith('Failed to load resource') &&
      provoked.some(path => new URL(url).pathname.startsWith(path))
    if (!isOwnFault) complaints.push(`${message.text()}\n    at ${url}`)
  })
  return complaints
}
