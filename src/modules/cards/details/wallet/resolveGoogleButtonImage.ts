/*
 * Picks the picture for the wallet's button by language. The shipped file is looked up in any
 * case, because the width and height come from it; an address in the build settings replaces only
 * the uri. A picture put there must therefore have the proportions of the shipped one, or it will
 * not fit the button.
 */
import { buildSettings } from '@/platform/buildSettings'
import { cardWallet } from '@/platform/cardWallet'
import ca from '~/assets/google_wallet/ca_add_to_google_pay.png'
import de from '~/assets/google_wallet/de_add_to_google_pay.png'
import el from '~/assets/google_wallet/el_add_to_google_pay.png'
import en from '~/assets/google_wallet/en_add_to_google_pay.png'
import engb from '~/assets/google_wallet/en-gb_add_to_google_pay.png'
import es from '~/assets/google_wallet/es_add_to_google_pay.png'
import esmx from '~/assets/google_wallet/es-mx_add_to_google_pay.png'
import fr from '~/assets/google_wallet/fr_add_to_google_pay.png'
import it from '~/assets/google_wallet/it_add_to_google_pay.png'
import nl from '~/assets/google_wallet/nl_add_to_google_pay.png'
import pt from '~/assets/google_wallet/pt_add_to_google_pay.png'
import ptbr from '~/assets/google_wallet/pt-br_add_to_google_pay.png'
import sv from '~/assets/google_wallet/sv_add_to_google_pay.png'

const images: Partial<Record<string, number>> = {
  ca,
  de,
  el,
  en,
  'en-gb': engb,
  es,
  'es-mx': esmx,
  fr,
  it,
  nl,
  pt,
  'pt-br': ptbr,
  sv,
}

/** The button in the person's language: the maker's own picture where the build knows of one, in the size of ours. */
export function resolveGoogleButtonImage(language: string) {
  // The match is exact and looks at own keys only, so that "toString" is no language: "pt-br"
  // finds its own picture, "pl" gets the English one.
  const code = Object.hasOwn(images, language) ? language : 'en'
  const shipped = cardWallet.findImage(images[code] ?? en)
  const hosted = buildSettings.WALLET_IMAGES_URL
  return hosted ? { ...shipped, uri: `${hosted}/stripe_temp/${code}_add_to_google_pay.png` } : shipped
}
