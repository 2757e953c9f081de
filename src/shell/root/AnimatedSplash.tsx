import * as SplashScreen from 'expo-splash-screen'
import { observer } from 'mobx-react-lite'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { Animated, Image, StatusBar, StyleSheet, View } from 'react-native'

import { linking } from '@/platform/linking'
import { hasNativeDriver } from '@/platform/nativeDriver'
import app from '~/assets/splash-app.png'
import dev from '~/assets/splash-dev.png'
import preview from '~/assets/splash-preview.png'

import { animatedSplashStore } from './animatedSplashStore'
import { navigatorStore } from './navigatorStore'

const FADE = 200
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
  const canFade = navigatorStore().appReady && animatedSplashStore().ready && isLoaded

  useEffect(() => {
    if (!canFade) return
    Animated.timing(opacity, { toValue: 0, duration: FADE, useNativeDriver: hasNativeDriver }).start(() => {
      setIsFaded(true)
      StatusBar.setBarStyle('dark-content')
    })
  }, [canFade, opacity])

  const handleLoad = async () => {
    await SplashScreen.hideAsync().catch(() => {})
    setIsLoaded(true)
  }

  return (
    <View style={styles.fill}>
      {children}
      {!isFaded && (
        <Animated.View
          pointerEvents="none"
          aria-hidden
          style={[StyleSheet.absoluteFill, styles.splash, { opacity }]}
        >
          <Image
            source={picture}
            resizeMode="contain"
            style={styles.picture}
            onLoad={handleLoad}
            onError={handleLoad}
          />
        </Animated.View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  fill: { flex: 1 },
  splash: { backgroundColor: BRAND_COLOR },
  picture: { width: '100%', height: '100%' },
})
