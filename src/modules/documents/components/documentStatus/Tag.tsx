import { DotTag } from '@/orlim/atoms/DotTag'

import { getDocumentSignatureStatusColor, getDocumentSignatureStatusText } from './status'

/** How far the signatures of a document have come. */
export function Tag({ status }: { status: string }) {
  const text = getDocumentSignatureStatusText(status)
  if (text === '') return null
  return <DotTag content={text ?? ''} color={getDocumentSignatureStatusColor(status)} />
}
