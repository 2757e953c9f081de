import { graphqlClient } from '@/data/graphql'
import type { MutateBankingMutationVariables } from '@/data/graphql/generated/operations/MutateBanking'

/**
 * Writes an accepted bank account into the employee's record: the platform's answer brings the account alone, and the
 * next form would start from the old one.
 */
export function rememberBankAccount({
  employeeId,
  accountNumber,
  complementaryData,
  format,
}: MutateBankingMutationVariables) {
  graphqlClient.cache.modify({
    id: `EmployeesEmployee:${employeeId}`,
    fields: {
      bankNumber: () => accountNumber,
      bankNumberFormat: () => format,
      swiftBic: () => complementaryData ?? null,
    },
  })
}
