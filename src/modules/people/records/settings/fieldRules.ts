import { z } from 'zod'

import { t } from '@/core/i18n'
import { numberParser } from '@/core/text'

/** What a form asks of what was typed. The messages follow the language that is spoken by then. */
export const optionalText = z.string().nullish()

export const requiredName = z
  .string()
  .trim()
  .min(1, { error: () => t('screens.tasks.types.data_collection.mandatory_field') })

/** Stays text, with a decimal comma or point: `numberParser` reads it. */
export const optionalNumber = optionalText.refine(text => !text?.trim() || numberParser(text) !== null, {
  error: () => t('screens.tasks.types.data_collection.invalid_number'),
})
