import { useVideoPlayer, VideoView } from 'expo-video'

/** Plays a video over and over, with the system's own controls. */
export default function VideoPlayer({ uri }: { uri: string }) {
  const player = useVideoPlayer(uri, created => {
    created.loop = true
    created.play()
  })
  return <VideoView player={player} nativeControls contentFit="contain" style={{ flex: 1 }} />
}
