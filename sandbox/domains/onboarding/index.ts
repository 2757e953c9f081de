import { connection } from '../../core/connection'
import type { Domain } from '../../core/domain'
import { onboardings } from './state'

export const domain: Domain = {
  resolvers: {
    employeeOnboarding: {
      employeeOnboardingsConnection: (_source, { employeeIds }: { employeeIds?: number[] | null }, call) =>
        connection(
          onboardings(call).all.filter(
            ({ employee_id }) => !employeeIds || employeeIds.includes(employee_id),
          ),
        ),
    },
  },
}
