import type { EmployeeModel } from '@/data/stores/people'
import { can, Verbs } from '@/data/rights'

/** Whether somebody's personal data can be changed by who is signed in. For observers. */
export const useCanEditPersonal = (employee: EmployeeModel | null | undefined): boolean =>
  !!employee && can(Verbs.editPersonal, employee)
