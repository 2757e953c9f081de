import type { ColorName } from '@/orlim/foundations/classicTheme'

interface AvatarColors {
  background: ColorName
  initials: ColorName
}

const first: AvatarColors = { background: 'radical200', initials: 'radical1000' }

export const AVATAR_COLORS: AvatarColors[] = [
  first,
  { background: 'malibu200', initials: 'malibu1000' },
  { background: 'lime200', initials: 'lime1000' },
  { background: 'champagne200', initials: 'champagne1000' },
  { background: 'viridian200', initials: 'viridian1000' },
]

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
