import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, Image, StatusBar, StyleSheet, View } from 'react-native'

import { linking } from '@/platform/linking'
import { hasNativeDriver } from '@/platform/nativeDriver'
import { splashScreen } from '@/platform/splashScreen'
import { useEffectEvent } from '@/platform/useEffectEvent'
import app from '~/assets/splash-app.png'
import dev from '~/assets/splash-dev.png'
import preview from '~/assets/splash-preview.png'

import { useIsDemoBannerShown } from '../demo/DemoBanner'
import { animatedSplashStore } from './animatedSplashStore'
import { navigatorStore } from './navigatorStore'

const FADE = 200
/** For the picture, once all else is there: in a browser its answer may be lost. */
const LONGEST_WAIT = 1_000
const BRAND_COLOR = '#FF355E'

/** One picture for each kind of build, told by its scheme. */
const pictures: Record<string, number> = { quorvelle: app, quorvellepreview: preview, quorvelledev: dev }
const picture = pictures[linking.scheme] ?? app

/**
 * The system's splash ends when the app can draw, which is too early: this one lies over the app with the same
 * picture until the first screen is whole. It takes no touches.
 */
export const AnimatedSplash = observer(function AnimatedSplash({ children }: PropsWithChildren) {
  const [opacity] = useState(() => new Animated.Value(1))
  const [isLoaded, setIsLoaded] = useState(false)
  const [isFaded, setIsFaded] = useState(false)
  const isWhole = navigatorStore().appReady && animatedSplashStore().ready
  const canFade = isWhole && isLoaded

  const isUnderBanner = useIsDemoBannerShown()
  const handleEnd = useEffectEvent(() => {
    setIsFaded(true)
    if (!isUnderBanner) StatusBar.setBarStyle('dark-content')
  })
  useEffect(() => {
    if (!canFade) return
    Animated.timing(opacity, { toValue: 0, duration: FADE, useNativeDriver: hasNativeDriver }).start(() =>
      handleEnd(),
    )
  }, [canFade, opacity])

  const handleLoad = async () => {
    await splashScreen.hide()
    setIsLoaded(true)
  }
  const handleLongWait = useEffectEvent(() => void handleLoad())
  useEffect(() => {
    if (!isWhole || isLoaded) return
    const timer = setTimeout(() => handleLongWait(), LONGEST_WAIT)
    return () => clearTimeout(timer)
  }, [isWhole, isLoaded])

  return (
    <View style={styles.fill}>
      {children}
      {!isFaded && (
        <Animated.View
          pointerEvents="none"
          aria-hidden
          style={[StyleSheet.absoluteFill, styles.splash, { opacity }]}
        >
          <Image source={picture} style={styles.picture} onLoad={handleLoad} onError={handleLoad} />
        </Animated.View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  fill: { flex: 1 },
  splash: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: BRAND_COLOR,
  },
  // As large on every screen as in the system's splash: fitted into a small one, the mark would shrink before the eyes.
  picture: { flexShrink: 0, width: 412, height: 915 },
})
