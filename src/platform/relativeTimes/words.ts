import '@formatjs/intl-relativetimeformat/polyfill-force.js'
// The app's languages, first the one that stands in for others. Of the regional editions, only Mexico's has words of
// its own for times.
import '@formatjs/intl-relativetimeformat/locale-data/en.js'
import '@formatjs/intl-relativetimeformat/locale-data/ca.js'
import '@formatjs/intl-relativetimeformat/locale-data/de.js'
import '@formatjs/intl-relativetimeformat/locale-data/el.js'
import '@formatjs/intl-relativetimeformat/locale-data/es.js'
import '@formatjs/intl-relativetimeformat/locale-data/es-MX.js'
import '@formatjs/intl-relativetimeformat/locale-data/fr.js'
import '@formatjs/intl-relativetimeformat/locale-data/it.js'
import '@formatjs/intl-relativetimeformat/locale-data/nl.js'
import '@formatjs/intl-relativetimeformat/locale-data/pt.js'
import '@formatjs/intl-relativetimeformat/locale-data/sv.js'

const { RelativeTimeFormat } = Intl

/** The library's own search for the language that suits best needs Intl.Locale, which the engine lacks as well. */
class PlainlyFound extends RelativeTimeFormat {
  constructor(locales?: string | string[], options?: Intl.RelativeTimeFormatOptions) {
    super(locales, { ...options, localeMatcher: 'lookup' })
  }
}

Object.assign(Intl, { RelativeTimeFormat: PlainlyFound })
