import { note } from '../device/browserDevice'
import type { AuthSession, AuthSessionResult } from './types'

export type { SignInPage } from './types'

/** An empty page, so that the window which is about to close does not start the app. */
const redirectAddress = `${window.location.origin}/signed-in.html`

const LOOK_EVERY = 200

function readAddress(popup: Window): string | undefined {
  try {
    return popup.location.href
  } catch {
    return undefined // the sign-in page is somebody else's
  }
}

const waitForReturn = (popup: Window) =>
  new Promise<AuthSessionResult>(resolve => {
    const timer = setInterval(() => {
      const address = readAddress(popup)
      const hasReturned = address?.startsWith(redirectAddress)
      if (!hasReturned && !popup.closed) return
      clearInterval(timer)
      popup.close()
      resolve(address && hasReturned ? { type: 'success', url: address } : { type: 'dismiss' })
    }, LOOK_EVERY)
  })

/** The window lies in front of the app while the platform is asked for the page: up to a minute on a bad line. */
function showProgress({ document: empty }: Window) {
  empty.title = document.title
  const bar = empty.createElement('progress')
  bar.ariaLabel = document.title
  bar.style.cssText = 'display: block; width: 50%; margin: 45vh auto'
  empty.body.append(bar)
}

export const authSession: AuthSession = {
  redirectAddress,
  async withPage(run) {
    const popup = window.open('', '', 'popup,width=500,height=650')
    if (popup) showProgress(popup)
    try {
      return await run({
        async open(address, { isEphemeral }) {
          note({ did: 'signIn', address, isEphemeral })
          if (!popup) throw new Error('The browser keeps the sign-in window from opening')
          if (!popup.closed) popup.location.replace(address)
          return waitForReturn(popup)
        },
      })
    } finally {
      popup?.close() // there may have been no page to show
    }
  },
}
