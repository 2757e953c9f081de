import type { HardwareBack } from './types'

const listeners = new Set<{ ask: () => boolean | 'leave' }>()

function isTaken() {
  for (const { ask } of [...listeners].reverse()) {
    const answer = ask()
    if (answer) return answer === true
  }
  return false
}

/**
 * The screens behind "/" have no addresses of their own, so the browser's Back would leave the app from any of
 * them. A second entry for the same page takes the press instead; it is put there when the page is touched,
 * since browsers skip entries that no person caused.
 */
const isSpare = () => Boolean(window.history.state?.isSpare)
const isAtInnerScreens = () => window.location.pathname === '/'

function addSpareEntry() {
  if (listeners.size > 0 && isAtInnerScreens() && !isSpare()) {
    window.history.pushState({ ...window.history.state, isSpare: true }, '')
  }
}

let wasAtSpare = false

function handlePopState(event: PopStateEvent) {
  const hasLeftSpare = wasAtSpare && isAtInnerScreens() && !isSpare()
  wasAtSpare = isSpare()
  if (!hasLeftSpare) return
  event.stopImmediatePropagation() // for the router, nothing has happened
  if (isTaken()) {
    addSpareEntry()
    wasAtSpare = true
  } else {
    window.history.back()
  }
}

function handleTouch() {
  addSpareEntry()
  wasAtSpare = isSpare()
}

function handleKeyDown(event: KeyboardEvent) {
  handleTouch()
  if (event.key === 'Escape' && !event.defaultPrevented && isTaken()) event.preventDefault()
}

/**
 * Fields keep their keys to themselves. As on the phone, the first press ends the writing, and the next goes back. The
 * browser's own dialogs close by themselves.
 */
function handleKeyDownInField(event: KeyboardEvent) {
  const { target, key, isComposing } = event
  const isInField =
    target instanceof HTMLElement &&
    target.matches('input:not([type=checkbox]), textarea') &&
    !target.closest('dialog')
  if (key !== 'Escape' || isComposing || !isInField) return
  target.blur()
  event.preventDefault()
}

// Here and not with the first listener: the router listens too, and must come second.
window.addEventListener('keydown', handleKeyDownInField, { capture: true })
window.addEventListener('keydown', handleKeyDown)
window.addEventListener('pointerdown', handleTouch, { capture: true })
window.addEventListener('popstate', handlePopState)

/** Escape and the browser's Back are the back button of a page. */
export const hardwareBack = {
  addListener: ask => {
    const listener = { ask }
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
  isKeptByModals: false,
  leaveApp() {},
} satisfies HardwareBack
