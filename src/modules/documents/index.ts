import { lateComponent } from '@/core/hooks'

export { Tag as SignatureTag } from './components/documentStatus/Tag'
export { CallbackOrigin } from './records/callbackOrigin'
export { readRubyObj } from './records/hashText'
export const Documents = lateComponent(() => import('./Documents'))
export const EsignatureSignDocument = lateComponent(() => import('./signing/EsignatureSignDocument'))
/** A document of any screen's: to read, to sign, to fill in. */
export const Preview = lateComponent(() => import('./preview/Preview'))
