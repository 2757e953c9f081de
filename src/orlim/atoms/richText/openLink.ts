import { navigationRef, ROUTES } from '@/core/navigation'
import { linking } from '@/platform/linking'

const EMPLOYEES = '/employees/'

/** Mentions hold "/employees/42", older ones the whole address; a few hold no number at all. */
function readEmployeeId(target: string) {
  const start = target.indexOf(EMPLOYEES)
  const [digits] = target.slice(start < 0 ? 0 : start + EMPLOYEES.length).match(/^\d+/) ?? []
  return digits ? Number(digits) : undefined
}

/** The text was written by others: what may be opened is up to `linking`. */
export function openLink({ href = '', class: className }: Partial<Record<string, string>>) {
  if (className !== 'link_mentioned') {
    void linking.open(href)
    return
  }
  const employeeId = readEmployeeId(href)
  if (employeeId !== undefined && navigationRef.isReady()) {
    navigationRef.navigate(ROUTES.employeeShow, { employeeId })
  }
}
