import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { navigationRef, PreviewFileType, ROUTES } from '@/core/navigation'
import { Image } from '@/orlim/atoms/Image'
import { colors } from '@/orlim/foundations/classicTheme'

const BLUR = 120

interface MediaImageProps {
  uri: string
  /** The whole picture stands on a blurred copy of itself, instead of being cropped. */
  withBlur?: boolean
}

/** The picture of a post, as wide as the card. A press shows it on the full screen. */
export const MediaImage = memo(function MediaImage({ uri, withBlur = false }: MediaImageProps) {
  const { t } = useTranslation()

  const handlePress = () => {
    log(logEvents.communities.postInteraction, { postInteraction_type: 'viewImage' })
    navigationRef.navigate(ROUTES.previewModal, { localUri: uri, type: PreviewFileType.image })
  }
  const picture = { source: { uri }, recyclingKey: uri } // lists use their rows again: no other post's may stay
  return (
    // Cards around it are buttons, and a page knows no button within a button.
    <Pressable accessibilityRole="image" accessibilityLabel={t('common.picture')} onPress={handlePress}>
      <View style={styles.area}>
        {withBlur && <Image {...picture} contentFit="cover" blurRadius={BLUR} style={styles.backdrop} />}
        <Image {...picture} contentFit={withBlur ? 'contain' : 'cover'} style={StyleSheet.absoluteFill} />
      </View>
    </Pressable>
  )
})

const styles = StyleSheet.create({
  area: { overflow: 'hidden', height: 200, backgroundColor: colors.grey100 },
  backdrop: { ...StyleSheet.absoluteFill, transform: [{ scale: 2 }] }, // a blurred picture is pale at its edges
})
