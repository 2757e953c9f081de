import { t, type TranslationKey } from '@/core/i18n'
import type { ListSection } from '@/orlim/organisms/LongList'

/** What is still on its way, what somebody has to do, what waits for others, and what is over. Other statuses are in none of them. */
const sections: readonly { title: TranslationKey; statuses: readonly string[] }[] = [
  { title: 'screens.expenses.file_status.uploading', statuses: ['uploading'] },
  { title: 'screens.expenses.sections.to_do', statuses: ['draft'] },
  { title: 'screens.expenses.sections.submitted', statuses: ['pending'] },
  {
    title: 'screens.expenses.sections.completed',
    statuses: ['approved', 'paid', 'rejected', 'in_payroll'],
  },
]

/** The newest first; what has no date comes last. */
export function toSections<Item>(
  items: readonly Item[],
  read: { status: (item: Item) => string; time: (item: Item) => number | undefined },
): ListSection<Item>[] {
  const timeOf = (item: Item) => read.time(item) || 0
  const sorted = [...items].sort((one, other) => timeOf(other) - timeOf(one))
  return sections.map(({ title, statuses }) => ({
    title: t(title),
    items: sorted.filter(item => statuses.includes(read.status(item))),
  }))
}
