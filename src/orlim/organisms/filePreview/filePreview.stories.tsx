/*
 * Puts the file previews into the catalogue on a dark background: a PDF written on the spot, two
 * data URIs too short to be a real file, a type without a preview and plain content to zoom.
 */
import { View } from 'react-native'

import { TextComponent } from '@/orlim/atoms/TextComponent'
import { type Decorator, StoryCollection } from '@/orlim/catalogue/story'
import { baseColors } from '@/orlim/foundations/baseTheme'

import { NoPreviewAvailable } from './NoPreviewAvailable'
import { PdfPages } from './PdfPages'
import { ZoomableView } from './ZoomableView'
import ZoomablePicture from './ZoomablePicture'

/** A file of forty pages, each with its number. */
function writePdf() {
  const numbers = Array.from({ length: 40 }, (_, index) => index + 1)
  // The position in this list gives an object its number: 1 is the catalogue, 2 the page tree, 3
  // the font. Then page n takes 2n + 2 for itself and 2n + 3 for its content, so page 1 has 4 and
  // 5, page 40 has 82 and 83. Another object before the pages would shift these references.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count 40 /Kids [${numbers.map(number => `${2 * number + 2} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    ...numbers.flatMap(number => {
      // Plain ASCII, so that text.length is also the number of bytes that /Length must give.
      const text = `BT /F1 40 Tf 60 740 Td (Page ${number}) Tj ET`
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${2 * number + 3} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
        `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
      ]
    }),
  ]
  const body = objects.map((object, index) => `${index + 1} 0 obj\n${object}\nendobj\n`).join('')
  // Without a table of contents: readers find the objects by themselves.
  return `data:application/pdf;base64,${btoa(`%PDF-1.4\n${body}trailer << /Root 1 0 R >>\n%%EOF\n`)}`
}

const onDark: Decorator = drawStory => (
  <View style={{ flex: 1, backgroundColor: baseColors.grey1000 }}>{drawStory()}</View>
)

export const previews = new StoryCollection('File preview', onDark)
  .add('PDF', () => <PdfPages isDark uri={writePdf()} />)
  .add('Damaged PDF', () => <PdfPages isDark uri="data:application/pdf;base64,AAAA" />)
  .add('Damaged picture', () => <ZoomablePicture isDark uri="data:image/png;base64,AAAA" />)
  .add('No preview', () => <NoPreviewAvailable isDark contentType="application/msword" />)
  .add('Zoom', () => (
    <ZoomableView doubleTapZoom={2.5}>
      <View style={{ flex: 1, justifyContent: 'center', backgroundColor: baseColors.viridian100 }}>
        <TextComponent fontSize="24" textAlign="center">
          Pinch, drag or tap twice
        </TextComponent>
      </View>
    </ZoomableView>
  ))
