/*
 * Gives the certificate cards a common frame, so that request, status and load failure look alike.
 */
import type { PropsWithChildren } from 'react'
import { StyleSheet } from 'react-native'

import { Card } from '@/orlim/atoms/Card'
import { dimensions, shadows } from '@/orlim/foundations/classicTheme'

/** What both faces of the certificate stand on. */
export const CertificateCard = ({ children }: PropsWithChildren) => (
  <Card style={styles.card}>{children}</Card>
)

/**
 * Overflow stays visible so that the shadow isn't cut off at the card's edge.
 */
const styles = StyleSheet.create({
  card: { overflow: 'visible', gap: dimensions.s8, padding: dimensions.s16, ...shadows.xs },
})
