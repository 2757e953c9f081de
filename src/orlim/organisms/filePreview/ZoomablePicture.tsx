import { useState } from 'react'

import { getMimetypeByName } from '@/core/files'
import { Image } from '@/orlim/atoms/Image'
import { enlargedPictureStyle } from '@/platform/enlargedPicture'

import { NoPreviewAvailable } from './NoPreviewAvailable'
import { ZoomableView, type ZoomableViewProps } from './ZoomableView'

interface ZoomablePictureProps extends ZoomableViewProps {
  uri: string
  /** On a dark surface. */
  isDark?: boolean
}

/** A whole picture, to look at more closely. Gestures are heavy: load this file late, with `lazy`. */
export default function ZoomablePicture({ uri, isDark, ...zoom }: ZoomablePictureProps) {
  const [failedUri, setFailedUri] = useState<string>()
  if (failedUri === uri) return <NoPreviewAvailable contentType={getMimetypeByName(uri)} isDark={isDark} />
  return (
    <ZoomableView {...zoom}>
      <Image
        source={{ uri }}
        contentFit="contain"
        style={enlargedPictureStyle}
        onError={() => setFailedUri(uri)}
      />
    </ZoomableView>
  )
}
