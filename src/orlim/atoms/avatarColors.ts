import type { ColorName } from '@/orlim/foundations/classicTheme'

interface AvatarColors {
  background: ColorName
  initials: ColorName
}

/** The people differ by the ground. The letters on it are dark, or nobody could read them. */
const on = (background: ColorName): AvatarColors => ({ background, initials: 'grey800' })

const first = on('radical200')

export const AVATAR_COLORS = [first, on('malibu200'), on('lime200'), on('champagne200'), on('viridian200')]

/** The same name has the same colours everywhere, on the web too: so this hash, signed and 32 bits wide. */
export function getAvatarColors(label?: string | null): AvatarColors {
  let hash = 0
  for (const unit of (label ?? '').split('')) hash = (unit.charCodeAt(0) + Math.imul(31, hash)) | 0
  const { length } = AVATAR_COLORS
  return AVATAR_COLORS[((hash % length) + length) % length] ?? first
}

/** The first letters of the first two words. Words part at every single blank, so a leading one gives no letter. */
export const getInitials = (name?: string | null) =>
  (name ?? '')
    .split(' ')
    .slice(0, 2)
    .map(word => word.charAt(0))
    .join('')
    .toUpperCase()
