/*
 * Shows a signer's status as a coloured tag, or nothing when `getEsignatureStatusText` has no text
 * for it.
 */
import { DotTag } from '@/orlim/atoms/DotTag'
import type { ColorName } from '@/orlim/foundations/classicTheme'

import { EsignatureStatus, getEsignatureStatusText } from '../../records/esignatures'

/**
 * Keyed by plain strings so that any status can be looked up; one with a text but no entry here
 * turns grey.
 */
const colors = new Map<string, ColorName>([
  [EsignatureStatus.CREATED, 'champagne200'],
  [EsignatureStatus.PENDING, 'champagne200'],
  [EsignatureStatus.SIGNED, 'malibu200'],
  [EsignatureStatus.DECLINED, 'radical200'],
  [EsignatureStatus.BOUNCED_EMAIL, 'radical200'],
])

/** How far one signer has come. */
export function Tag({ status }: { status: string }) {
  const text = getEsignatureStatusText(status)
  return text ? <DotTag content={text} color={colors.get(status) ?? 'grey200'} /> : null
}
