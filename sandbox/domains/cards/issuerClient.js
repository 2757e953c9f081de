/* The issuer's script, as its customers' pages load it. What it draws, it alone has seen. */
;(() => {
  // The browser names the current script only while it first runs, so its address is kept now.
  // From /web/issuer/client.js this gives /web/issuer/, to which the paths of the calls are added.
  const home = new URL('.', document.currentScript.src)

  async function call(path, values) {
    const answer = await fetch(new URL(path, home), { method: 'POST', body: new URLSearchParams(values) })
    if (!answer.ok) throw new Error(`The issuer refuses: ${answer.status}`)
    return answer.json()
  }

  function loadFont({ cssSrc, family, src, weight, display }) {
    const sheet = document.createElement(cssSrc ? 'link' : 'style')
    if (cssSrc) Object.assign(sheet, { rel: 'stylesheet', href: cssSrc })
    else
      sheet.textContent = `@font-face{font-family:"${family}";src:${src};font-weight:${weight};font-display:${display}}`
    document.head.append(sheet)
  }

  // Puts a space after four digits only if another follows, so 1234567890123456 becomes 1234 5678
  // 9012 3456 with none at the end.
  const inGroups = digits => digits.replace(/(\d{4})(?=\d)/g, '$1 ')

  /** Works in a frame, too, to which browsers give no clipboard of its own. */
  function copy(text) {
    const field = document.createElement('textarea')
    field.value = text
    document.body.append(field)
    field.select()
    document.execCommand('copy')
    field.remove()
  }

  window.Stripe = (publishableKey, { stripeAccount }) => {
    if (!publishableKey || !stripeAccount) throw new Error('Whose cards?')
    // Filled by retrieveIssuingCard and read by mount, so a card has to be retrieved before its
    // elements are mounted.
    const cards = {}

    const draw = {
      issuingCardNumberDisplay: card => inGroups(card.number),
      issuingCardCvcDisplay: card => card.cvc,
      issuingCardPinDisplay: card => card['pin.number'],
    }

    function create(type, { issuingCard, style, toCopy }) {
      const handlers = {}
      const tell = event => handlers[event]?.()
      return {
        // Holds one handler for each event; a second one replaces the first.
        on: (event, handler) => void (handlers[event] = handler),
        mount(selector) {
          const card = cards[issuingCard]
          // Told a moment later, so that a handler added right after mount still hears of it.
          if (!card) return void setTimeout(tell, 0, 'loaderror')
          const element = document.createElement(toCopy ? 'button' : 'div')
          Object.assign(element.style, { whiteSpace: 'nowrap' }, style?.base)
          // A copy button shows no digits itself; it fills its container and copies the value on a
          // click.
          if (toCopy) {
            element.setAttribute('aria-label', 'Copy')
            element.style.cssText +=
              'display:block;width:100%;height:100%;border:0;background:none;cursor:pointer'
            element.onclick = () => {
              copy(card[toCopy])
              tell('click')
            }
          } else element.textContent = draw[type](card)
          document.querySelector(selector).append(element)
          const { font } = getComputedStyle(element)
          // Says ready even when the font fails to load, as the text is readable in another one.
          document.fonts.load(font, '0').then(
            () => tell('ready'),
            () => tell('ready'),
          )
        },
      }
    }

    return {
      createEphemeralKeyNonce: ({ issuingCard }) => call('nonces', { issuingCard }),
      async retrieveIssuingCard(issuingCard, { nonce, ephemeralKeySecret, expand }) {
        const values = [...Object.entries({ issuingCard, nonce, ephemeralKeySecret })]
        // Pairs are used in place of an object because expand[] is sent once for each name, and an
        // object could hold that key only once.
        cards[issuingCard] = await call('cards', [...values, ...expand.map(name => ['expand[]', name])])
        return { issuingCard: { id: issuingCard } }
      },
      elements({ fonts = [] } = {}) {
        fonts.forEach(loadFont)
        return { create }
      },
    }
  }
})()
