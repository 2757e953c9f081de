/*
 * Draws a local or remote file in the way its type asks for: pages, a video, a zoomable picture,
 * or a notice that it can't be shown. A suspense boundary shows a loader while the code for
 * pictures or videos is fetched.
 */
import { lazy, Suspense } from 'react'
import { StyleSheet, View } from 'react-native'

import { PreviewFileType } from '@/core/navigation'
import { getMimetypeByName } from '@/core/files'
import { Loader } from '@/orlim/atoms/Loader'
import { NoPreviewAvailable } from '@/orlim/organisms/filePreview/NoPreviewAvailable'
import { PdfPages } from '@/orlim/organisms/filePreview/PdfPages'

/**
 * Created once at module level; made during a render, it would be a new component and load again
 * each time.
 */
const ZoomablePicture = lazy(() => import('@/orlim/organisms/filePreview/ZoomablePicture'))
const VideoPlayer = lazy(() => import('./VideoPlayer'))

/**
 * Used when the file's name gives no type.
 */
const SOME_FILE = 'application/octet-stream'

interface PreviewContentProps {
  uri: string
  type: PreviewFileType | undefined
  /** Where the buttons end: what is read from its top begins below them. */
  top: number
}

function Content({ uri, type, top }: PreviewContentProps) {
  switch (type) {
    case undefined:
      return <NoPreviewAvailable isDark contentType={getMimetypeByName(uri) ?? SOME_FILE} />
    case PreviewFileType.pdf:
      // Only pages are pushed below the buttons; pictures and videos lie beneath them.
      return (
        <View style={[styles.filling, { paddingTop: top }]}>
          <PdfPages uri={uri} isDark />
        </View>
      )
    case PreviewFileType.video:
      return <VideoPlayer uri={uri} />
    case PreviewFileType.image:
      return <ZoomablePicture uri={uri} isDark doubleTapZoom={2.5} style={styles.picture} />
  }
}

/** What draws a file is loaded with the first file of its kind. */
export const PreviewContent = (props: PreviewContentProps) => (
  <Suspense fallback={<Loader />}>
    <Content {...props} />
  </Suspense>
)

const styles = StyleSheet.create({ filling: { flex: 1 }, picture: { marginBottom: 80 } })
