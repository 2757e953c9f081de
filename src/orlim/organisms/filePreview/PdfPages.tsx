/*
 * Shows a PDF through the platform's view, under a loader until that view reports success or
 * failure. After a failure the notice without a preview takes its place.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { Loader } from '@/orlim/atoms/Loader'
import { LARGEST_COLUMN } from '@/orlim/foundations/tokens'
import { PdfView } from '@/platform/pdfView'

import { NoPreviewAvailable } from './NoPreviewAvailable'

interface PdfPagesProps {
  uri: string
  /** On a dark surface. */
  isDark?: boolean
}

/** The pages of a PDF, from top to bottom. */
export function PdfPages({ uri, isDark }: PdfPagesProps) {
  // Kept together with its uri, so that nothing has to be reset: when uri goes from A to B, an
  // outcome for A matches neither check below, and B starts under the loader even if A had failed.
  const [outcome, setOutcome] = useState<{ uri: string; hasFailed: boolean }>()
  if (outcome?.uri === uri && outcome.hasFailed)
    return <NoPreviewAvailable contentType="application/pdf" isDark={isDark} />
  // The loader lies over the view and not in its place, as only a mounted view can report an
  // outcome.
  return (
    <View style={styles.container}>
      <PdfView
        uri={uri}
        maxWidth={LARGEST_COLUMN}
        onLoaded={() => setOutcome({ uri, hasFailed: false })}
        onFailed={() => setOutcome({ uri, hasFailed: true })}
      />
      {outcome?.uri !== uri && (
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          <Loader />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ container: { flex: 1 } })
