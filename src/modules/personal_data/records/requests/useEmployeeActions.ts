/*
 * Sends changes of an employee and of a bank account as two separate mutations, and turns each
 * answer into a boolean. The two may run at the same time, so they share a ref with the last
 * account that the platform accepted. With it, an employee request that ends later can put the
 * newer account back.
 */
import { useMutation } from '@apollo/client/react'
import { useRef } from 'react'

import {
  MutateBankingDocument,
  type MutateBankingMutationVariables,
} from '@/data/graphql/generated/operations/MutateBanking'
import {
  MutateEmployeeDocument,
  type MutateEmployeeMutationVariables,
} from '@/data/graphql/generated/operations/MutateEmployee'
import { hasSucceeded } from '@/data/http'

import { rememberBankAccount } from './rememberBankAccount'

/** Changes an employee or their bank account. Both tell whether the platform has done it; a lost request rejects. */
export function useEmployeeActions() {
  const [mutateEmployee, { loading: isEmployeeUnderWay }] = useMutation(MutateEmployeeDocument)
  const [mutateBanking, { loading: isBankingUnderWay }] = useMutation(MutateBankingDocument)

  // A ref rather than state: a request that is already waiting reads the current account after its
  // `await`, and setting it renders nothing.
  const acceptedAccount = useRef<MutateBankingMutationVariables>(undefined)

  const updateEmployee = async (variables: MutateEmployeeMutationVariables): Promise<boolean> => {
    // Kept from before the request, to be compared by identity afterwards. A different object
    // means that an account was accepted in the meantime; the same one is not remembered again.
    const accountBefore = acceptedAccount.current
    const { data } = await mutateEmployee({ variables })
    const account = acceptedAccount.current
    if (account && account !== accountBefore) rememberBankAccount(account) // the answer may still tell the old one
    const payload = data?.employeesMutations?.updateEmployeesEmployee
    return hasSucceeded(payload, payload?.employee)
  }
  const updateBanking = async (variables: MutateBankingMutationVariables): Promise<boolean> => {
    const { data } = await mutateBanking({ variables })
    const payload = data?.bankingMutations?.upsertBankingBankAccountNumber
    const isAccepted = hasSucceeded(payload, payload?.bankAccountNumber)
    if (isAccepted) {
      // Set only once accepted, so a refused account never gets restored by `updateEmployee`.
      acceptedAccount.current = variables
      rememberBankAccount(variables)
    }
    return isAccepted
  }
  return { updateEmployee, updateBanking, loading: isEmployeeUnderWay || isBankingUnderWay }
}
