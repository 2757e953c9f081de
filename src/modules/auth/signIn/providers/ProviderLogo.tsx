/*
 * Picks the logo by the provider's name; `keyof typeof logos` makes a name without a logo a type
 * error.
 */
import { AppleLogo } from '@/orlim/illustrations/AppleLogo'
import { GoogleLogo } from '@/orlim/illustrations/GoogleLogo'
import { MicrosoftLogo } from '@/orlim/illustrations/MicrosoftLogo'

const logos = { apple: AppleLogo, google: GoogleLogo, microsoft: MicrosoftLogo }

export function ProviderLogo({ name }: { name: keyof typeof logos }) {
  const Logo = logos[name]
  return <Logo />
}
