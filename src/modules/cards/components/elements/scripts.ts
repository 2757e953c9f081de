import { toLiteral } from './toLiteral'

/** Has the page tell of errors that nobody catches there. */
export const REPORT_ERRORS = `
window.onerror = (message, source, line, column) => window.ReactNativeWebView.postMessage(JSON.stringify({
  type: 'error',
  data: 'Message: ' + message + ' - Source: ' + source + ' Line: ' + line + ':' + column,
}))`

interface Setup {
  publishableKey: string
  /** The issuer's names of the card and of the account that it belongs to. */
  issuingCard: string | null
  stripeAccount: string | null
}

/** Introduces the page to the issuer and asks for a nonce, without which there is no key to a card. */
export const buildSetup = ({ publishableKey, issuingCard, stripeAccount }: Setup) => `
try {
  window.stripe = Stripe(${toLiteral(publishableKey)}, {
    apiVersion: '2020-08-27', stripeAccount: ${toLiteral(stripeAccount)}, betas: ['issuing_elements_2'],
  })
  post({ type: 'other', data: 'testing injected' })
  stripe.createEphemeralKeyNonce({ issuingCard: ${toLiteral(issuingCard)} }).then(
    ({ nonce }) => nonce && post({ type: 'nonce', data: nonce }),
    () => {},
  )
} catch (error) {
  post({ type: 'other', data: { error: String(error) } })
}`

export const buildRendering = (issuingCard: string | null, nonce: string, secret: string | null) =>
  `renderElements(${[issuingCard, nonce, secret].map(toLiteral).join(', ')})`
