/*
 * Gives a document's signature status its colour and its translated text. One table serves both:
 * its keys also decide which statuses count as known.
 */
import { t } from '@/core/i18n'
import type { DocumentsSignatureStatusEnum } from '@/data/graphql/generated/enums/DocumentsSignatureStatusEnum'
import type { ColorName } from '@/orlim/foundations/classicTheme'

/**
 * `satisfies` checks each pair against the enum, while the map still accepts any string for a
 * lookup.
 */
const colors = new Map<string, ColorName>([
  ['pending', 'champagne200'],
  ['partially_signed', 'lime200'],
  ['completed', 'malibu200'],
  ['declined', 'radical200'],
  ['bounced_email', 'radical200'],
  ['cancelled', 'grey200'],
  ['error', 'radical200'],
] satisfies [DocumentsSignatureStatusEnum, ColorName][])

const isKnown = (status: string): status is DocumentsSignatureStatusEnum => colors.has(status)

/**
 * An unknown status is grey, just like 'cancelled', but has no text.
 */
export const getDocumentSignatureStatusColor = (status: string): ColorName => colors.get(status) ?? 'grey200'

/** Nothing for a status that the app doesn't know. */
export const getDocumentSignatureStatusText = (status: string): string | undefined =>
  isKnown(status) ? t(`screens.documents.status.${status}`) : undefined
