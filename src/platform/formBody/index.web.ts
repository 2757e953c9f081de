/*
 * Passes the form on unchanged, as `fetch` adds type and boundary itself.
 */
import type { ToFormBody } from './types'

export const toFormBody: ToFormBody = async form => ({ body: form })
