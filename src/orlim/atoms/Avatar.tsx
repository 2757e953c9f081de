/*
 * Draws a square tile that shows a photo when it has an address that loads, and otherwise the
 * initials on a coloured ground. The name in `size` picks the side from `dimensions` and the
 * corners and text size from `sizes`. A failed load is kept in state by its address, and the
 * render that follows falls back to the initials. A press goes to the caller's `onPress` first,
 * then to the full-size preview; with neither, the frame is a plain view.
 */
import { useState } from 'react'
import { View } from 'react-native'

import { getAbsoluteImageUri } from '@/core/config'
import { navigationRef, PreviewFileType, ROUTES } from '@/core/navigation'
import { dimensions, shadows } from '@/orlim/foundations/baseTheme'
import { colors, type TypographyName } from '@/orlim/foundations/classicTheme'
import { Photo } from '@/platform/photo'

import { getAvatarColors, getInitials } from './avatarColors'
import { TextComponent } from './TextComponent'
import { Touchable } from './Touchable'

/**
 * `satisfies` demands that each key also exists in `dimensions`, yet keeps the exact keys, from
 * which `AvatarSize` is made.
 */
const sizes = {
  s24: { radius: 8, fontSize: '12' },
  s32: { radius: 12, fontSize: '12' },
  s40: { radius: 14, fontSize: '16' },
  s43: { radius: 16, fontSize: '16' },
  s48: { radius: 16, fontSize: '16' },
  s55: { radius: 16, fontSize: '20' },
  s64: { radius: 21, fontSize: '24' },
  s80: { radius: 28, fontSize: '24' },
} satisfies Partial<Record<keyof typeof dimensions, { radius: number; fontSize: TypographyName }>>

export type AvatarSize = keyof typeof sizes

export interface AvatarProps {
  /** The person's name: it gives the initials and their colours. */
  label?: string | null
  size: AvatarSize
  avatarUri?: string | null
  /** Opens when the avatar is pressed, unless `onPress` says something else. */
  fullSize?: string | null
  onPress?: () => void
  withShadow?: boolean
  withBorderRadius?: boolean
}

/** A person's photo, or their initials where there is none or it can't be loaded. */
export function Avatar({
  label,
  size,
  avatarUri,
  fullSize,
  onPress,
  withShadow = false,
  withBorderRadius = true,
}: AvatarProps) {
  const { radius, fontSize } = sizes[size]
  const palette = getAvatarColors(label)
  // Holds the address that failed and not a mere flag: when the same avatar is given another
  // `avatarUri`, the two differ and the new photo is tried at once.
  const [missingUri, setMissingUri] = useState<string>()
  // Goes to the frame, the photo and the initials alike, so that a square avatar is square in each
  // layer.
  const corners = { borderRadius: withBorderRadius ? radius : 0 }
  const openPhoto = () =>
    navigationRef.navigate(ROUTES.previewModal, {
      localUri: getAbsoluteImageUri(fullSize),
      type: PreviewFileType.image,
    })
  // An empty `fullSize` counts as none, so the avatar can't be pressed then.
  const press = onPress ?? (fullSize ? openPhoto : undefined)
  const Frame = press ? Touchable : View // lists hold many that can't be pressed
  return (
    <Frame
      accessibilityLabel={label ?? undefined}
      onPress={press}
      style={[
        { width: dimensions[size], height: dimensions[size], backgroundColor: colors.grey400 },
        corners,
        withShadow && shadows.lg,
      ]}
    >
      {avatarUri && avatarUri !== missingUri ? (
        <Photo
          label={label ?? undefined}
          uri={getAbsoluteImageUri(avatarUri)}
          onError={() => setMissingUri(avatarUri)}
          {...corners}
        />
      ) : (
        <View
          style={[
            {
              flex: 1,
              alignItems: 'center',
              justifyContent: 'center',
              backgroundColor: colors[palette.background],
            },
            corners,
          ]}
        >
          <TextComponent
            allowFontScaling={false}
            fontSize={fontSize}
            fontWeight="medium"
            color={palette.initials}
          >
            {getInitials(label)}
          </TextComponent>
        </View>
      )}
    </Frame>
  )
}
