import Pdf from 'react-native-pdf'

import type { PdfViewProps } from './types'

/** Fills its parent with the pages of a PDF, what was filled in or signed there included. */
export const PdfView = ({ uri, maxWidth, onLoaded, onFailed }: PdfViewProps) => (
  <Pdf
    enableAnnotationRendering
    trustAllCerts={false}
    fitPolicy={0}
    source={{ uri }}
    style={{ flex: 1, alignSelf: 'center', width: '100%', maxWidth, backgroundColor: 'transparent' }}
    onLoadComplete={onLoaded}
    onError={onFailed}
  />
)
