/*
 * Builds the HTML pages in which the issuer's script draws a card's number, CVC, PIN or copy
 * button. The script in the head only defines functions, so nothing is drawn when a page loads.
 * StripeElementWebView first runs the setup, which creates the global `stripe` and posts a nonce,
 * and then calls `renderElements` with that nonce and the secret of a key. From there on, a page
 * reports to the app through `post`.
 */
import { getAddresses } from './addresses'
import { cardNumberStyle, copyButtonStyle, cvcStyle, getInterFont, getOcraFont, pinStyle } from './styles'
import { toLiteral } from './toLiteral'

interface PageParts {
  /** What the issuer has to hand out for it. */
  expand: string
  /**
   * Handed to stripe.elements as it is, so it may be a family with its source or a stylesheet to
   * take the font from.
   */
  font: object
  /** Creates the elements of the group `elements`, for the card `issuingCard`. */
  draw: string
  /**
   * Has to hold the ids that `draw` mounts its elements into.
   */
  body: string
  css?: string
}

/** `show` puts an element into its place and tells the app once it can be seen. */
const buildPage = ({ expand, font, draw, body, css = '' }: PageParts) => `<!DOCTYPE html>
<html>
<head>
<meta name="viewport" content="width=device-width, initial-scale=1.0">
<style>html, body { height: 100%; margin: 0; background: transparent; } ${css}</style>
<script src="${encodeURI(getAddresses().issuerScript)}"></script>
<script>
const post = message => window.ReactNativeWebView.postMessage(JSON.stringify(message))
const show = (element, place) => {
  element.on('loaderror', () => alert('error loading'))
  element.on('ready', () => post({ type: 'elementLoaded' }))
  element.mount(place)
}
async function renderElements(issuingCard, nonce, ephemeralKeySecret) {
  post({ type: 'other', data: 'testing async' })
  try {
    await stripe.retrieveIssuingCard(issuingCard, { nonce, ephemeralKeySecret, expand: [${toLiteral(expand)}] })
    const elements = stripe.elements({ fonts: [${toLiteral(font)}] })
    ${draw}
  } catch (error) {
    alert(error)
  }
}
</script>
</head>
<body>${body}</body>
</html>`

/**
 * The type and the place go into the script as they stand, without toLiteral, so both must be
 * plain names with no quotes in them.
 */
const buildDisplay = (type: string, place: string, expand: string, font: object, style: object) =>
  buildPage({
    expand,
    font,
    draw: `show(elements.create('${type}', { style: ${toLiteral(style)}, issuingCard }), '#${place}')`,
    body: `<div id="${place}"></div>`,
  })

export const displayNumber = () =>
  buildDisplay('issuingCardNumberDisplay', 'card-number', 'number', getOcraFont(), cardNumberStyle('dark'))

export const displayCvc = () =>
  buildDisplay('issuingCardCvcDisplay', 'card-cvc', 'cvc', getOcraFont(), cvcStyle('dark'))

/**
 * The PIN lies one level deeper than number and CVC, hence the path.
 */
export const displayPin = () =>
  buildDisplay('issuingCardPinDisplay', 'card-pin', 'pin.number', getInterFont(), pinStyle)

/** The issuer copies only a number that it has drawn: that one stays hidden. */
export const copyNumber = () =>
  buildPage({
    expand: 'number',
    font: getInterFont(),
    css: '#card-number-copy { position: relative; height: 100%; }',
    draw: `elements.create('issuingCardNumberDisplay', { issuingCard }).mount('#card-number')
    const button = elements.create('issuingCardCopyButton', {
      toCopy: 'number', style: ${toLiteral(copyButtonStyle)}, issuingCard,
    })
    button.on('click', () => post({ type: 'cardNumberCopied' }))
    show(button, '#card-number-copy')`,
    body: '<div id="card-number" style="display: none"></div><div id="card-number-copy"></div>',
  })
