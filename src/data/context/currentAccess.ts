/*
 * Looks up the signed-in access anew on each call and, on import, gives storage and dates
 * functions that do the same.
 */
import { setTimeFormat } from '@/core/dates'
import { setStorageOwner } from '@/core/storage'

import { readCurrent } from './bootstrap'

export const getCurrentAccess = () => readCurrent()?.access ?? undefined

export const getCurrentAccessId = () => getCurrentAccess()?.id

export const getCurrentAccessLocale = () => getCurrentAccess()?.locale ?? undefined

setStorageOwner(getCurrentAccessId)
setTimeFormat(() => getCurrentAccess()?.timeFormat)
