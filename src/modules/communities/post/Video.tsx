/*
 * Plays a video in a frame of fixed height, either under a veil with a play button or with the
 * player's native controls. hasControls holds which of the two it is, and it follows the player's
 * events, not the taps: the button only calls play, and the playingChange that comes of it lifts
 * the veil. A pause starts a timer that brings the veil back. In full screen both listeners that
 * touch this state stand aside, and leaving it starts the timer if the video is paused.
 */
import { useEventListener } from 'expo'
import { useVideoPlayer, VideoView } from 'expo-video'
import { memo, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { Image } from '@/orlim/atoms/Image'
import { Touchable } from '@/orlim/atoms/Touchable'
import { colors, dimensions } from '@/orlim/foundations/classicTheme'
import { orientation } from '@/platform/orientation'

import playIcon from './assets/play_icon.png'

const CONTROLS_LINGER_FOR = 1000

/** A post's video. It waits under a large button, which comes back a moment after somebody has paused. */
const Video = memo(function Video({ uri }: { uri: string }) {
  const { t } = useTranslation()
  const player = useVideoPlayer(uri, created => {
    // In seconds. At 0 expo-video sends no timeUpdate at all, and the listener below needs them to
    // notice that somebody is seeking.
    created.timeUpdateEventInterval = 0.5
  })
  const [hasControls, setHasControls] = useState(false)
  // This and the next two are refs because the listeners must read the latest value at once, and
  // nothing that is drawn depends on them.
  const isFullscreen = useRef(false)
  const pausedAt = useRef(0)
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined)

  // Each call starts the wait over. With a pause at 0 ms and a seek at 600 ms, the controls go at
  // 1600 ms, not at 1000.
  const hideControlsSoon = () => {
    clearTimeout(hiding.current)
    hiding.current = setTimeout(() => setHasControls(false), CONTROLS_LINGER_FOR)
  }
  useEffect(() => () => clearTimeout(hiding.current), [])

  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    if (isFullscreen.current) return
    if (!isPlaying) {
      // Keeps the place of the pause, so that a later time update for the same place isn't taken
      // for a seek.
      pausedAt.current = player.currentTime
      return hideControlsSoon()
    }
    log(logEvents.communities.postInteraction, { postInteraction_type: 'playVideo' })
    clearTimeout(hiding.current)
    setHasControls(true)
  })
  // Whoever looks for a place in the paused video still needs the controls.
  useEventListener(player, 'timeUpdate', ({ currentTime }) => {
    // Only a new position in a paused video counts. Paused at 12, an update for 12 is passed over,
    // while one for 20.5 is kept as the new place and prolongs the controls.
    if (isFullscreen.current || player.playing || currentTime === pausedAt.current) return
    pausedAt.current = currentTime
    if (hasControls) hideControlsSoon()
  })
  useEventListener(player, 'playToEnd', () => {
    player.currentTime = 0 // or the button would have nothing left to play
  })

  const handleFullscreenEnter = () => {
    isFullscreen.current = true
    // A pause just before may have left a timer running, which would take the controls away in
    // full screen.
    clearTimeout(hiding.current)
    void orientation.unlock()
  }
  const handleFullscreenExit = () => {
    isFullscreen.current = false
    // A video that plays on keeps its controls; its next pause starts the timer.
    if (!player.playing) hideControlsSoon()
    void orientation.lockToPortrait()
  }

  return (
    <View style={styles.frame}>
      <VideoView
        player={player}
        nativeControls={hasControls}
        contentFit="cover"
        onFullscreenEnter={handleFullscreenEnter}
        onFullscreenExit={handleFullscreenExit}
        style={styles.video}
      />
      {!hasControls && (
        <View style={styles.veil}>
          <Touchable accessibilityLabel={t('common.play')} onPress={() => player.play()}>
            <Image source={playIcon} style={styles.icon} />
          </Touchable>
        </View>
      )}
    </View>
  )
})

export default Video

const styles = StyleSheet.create({
  frame: { height: 200, backgroundColor: colors.grey1000 },
  video: { width: '100%', height: '100%' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black024,
  },
  icon: { width: dimensions.s56, height: dimensions.s56 },
})
