import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { getAvatarColors, getInitials } from '@/orlim/atoms/avatarColors'
import { Image as Photo } from '@/orlim/atoms/Image'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { colors } from '@/orlim/foundations/classicTheme'

const RATIO = 1.75
const BLUR = 120

interface ImageProps {
  uri?: string | null
  /** The person's name: it stands in for a photo that isn't there, or can't be loaded. */
  label?: string | null
}

/** The person, as wide as the screen. The whole photo stands on a blurred copy of itself. */
export function Image({ uri, label }: ImageProps) {
  const [missingUri, setMissingUri] = useState<string>()
  if (!uri || uri === missingUri) {
    const { background, initials } = getAvatarColors(label)
    return (
      <View aria-hidden style={[styles.box, { backgroundColor: colors[background] }]}>
        <TextComponent allowFontScaling={false} color={initials} fontWeight="medium" style={styles.initials}>
          {getInitials(label)}
        </TextComponent>
      </View>
    )
  }
  return (
    <View style={styles.box}>
      <Photo source={{ uri }} contentFit="cover" blurRadius={BLUR} style={styles.backdrop} />
      <Photo
        source={{ uri }}
        contentFit="contain"
        style={StyleSheet.absoluteFill}
        onError={() => setMissingUri(uri)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    width: '100%',
    aspectRatio: RATIO,
    maxHeight: 320, // a wide window would show little else
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.grey200,
  },
  initials: { fontSize: 88, lineHeight: 104 },
  backdrop: { ...StyleSheet.absoluteFill, transform: [{ scale: 2 }] }, // a blurred picture is pale at its edges
})
