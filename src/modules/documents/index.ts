import { lateComponent } from '@/core/hooks'

export { CallbackOrigin } from './records/callbackOrigin'
export { EsignatureSignDocument } from './screens'
export const Documents = lateComponent(() => import('./Documents'))
