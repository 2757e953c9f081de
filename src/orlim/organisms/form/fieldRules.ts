import { z } from 'zod'

import { t } from '@/core/i18n'
import { numberParser } from '@/core/text'

/** What a form asks of what was typed. The messages follow the language that is spoken by then. */
export const optionalText = z.string().nullish()

export const requiredName = z
  .string()
  .trim()
  .min(1, { error: () => t('screens.tasks.types.data_collection.mandatory_field') })

/** "35-40" or "1/2": `numberParser` reads on over whatever stands between digits, and would make one huge number of it. */
const SEVERAL_NUMBERS = /\d.*(-|[^\s\d.,'’].*\d)/

/** What a typed text means; nothing when it is no number. */
export const readNumber = (text: string) => (SEVERAL_NUMBERS.test(text) ? null : numberParser(text))

const readable = (isRight: (number: number) => boolean) =>
  optionalText.refine(
    text => {
      const number = text?.trim() ? readNumber(text) : 0
      return number !== null && isRight(number)
    },
    { error: () => t('screens.tasks.types.data_collection.invalid_number') },
  )

/** Stays text, with a decimal comma or point: `numberParser` reads it. */
export const optionalNumber = readable(() => true)

/** The same up to a hundred. With three decimals it reads as thousands, and is refused. */
export const optionalPercentage = readable(number => number >= 0 && number <= 100)
