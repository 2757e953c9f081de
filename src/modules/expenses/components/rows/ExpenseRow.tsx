import type { DateTime } from 'luxon'

import { formatDateWithLocale } from '@/core/dates'
import { intlFormat } from '@/core/money'
import { DotTag } from '@/orlim/atoms/DotTag'
import { ListRow } from '@/orlim/molecules/ListRow'

import { tagColor, tagLabel } from './status'

interface ExpenseRowProps {
  title: string
  status: string | null | undefined
  /** In cents. Without a currency it can't be told. */
  amount: number | null | undefined
  currency: string | null | undefined
  locale: string
  date: DateTime | undefined
  /** It can't be opened yet. */
  isBusy?: boolean
  onPress?: () => void
}

/** An expense or a group of them, with what it costs and how far it has come. */
export const ExpenseRow = ({
  title,
  status,
  amount,
  currency,
  locale,
  date,
  isBusy,
  onPress,
}: ExpenseRowProps) => (
  <ListRow
    isBusy={isBusy}
    title={title}
    titleProps={{ numberOfLines: 3 }}
    below={<DotTag content={tagLabel(status)} color={tagColor(status)} />}
    value={currency ? intlFormat(amount ?? 0, currency, locale) : undefined}
    subvalue={date?.isValid ? formatDateWithLocale(date, 'longDate') : undefined}
    onPress={onPress}
  />
)
