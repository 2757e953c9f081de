import { z } from 'zod'

import { t } from '@/core/i18n'
import { readNumber, readRate } from '@/core/money'

/** What a form asks of what was typed. The messages follow the language that is spoken by then. */
export const optionalText = z.string().nullish()

export const requiredName = z
  .string()
  .trim()
  .min(1, { error: () => t('screens.tasks.types.data_collection.mandatory_field') })

type Reader = (text: string) => number | null

const readable = (read: Reader, isRight: (number: number) => boolean = () => true) =>
  optionalText.refine(
    text => {
      const number = text?.trim() ? read(text) : 0
      return number !== null && isRight(number)
    },
    { error: () => t('screens.tasks.types.data_collection.invalid_number') },
  )

/** Stays text, as it was typed: who saves it reads it by `readNumber`. */
export const optionalNumber = readable(readNumber)

/** The same up to a hundred, read by `readRate`. */
export const optionalPercentage = readable(readRate, number => number >= 0 && number <= 100)
