/*
 * Asks for an employee's onboardings and judges by the first one whether its process is still
 * unfinished.
 */
import { useQuery } from '@apollo/client/react'

import { ProcessesMaterializedProcessStatusEnum } from '@/data/graphql/generated/enums/ProcessesMaterializedProcessStatusEnum'
import { CheckOnboardingProcessDocument } from '@/data/graphql/generated/operations/CheckOnboardingProcess'

/** Whether the employee is being onboarded, or has been but nobody has closed the process yet. */
export function useHasOnboardingProcess(employeeId: number | undefined) {
  // The 0 only satisfies the variable's type: without an employee nothing is asked.
  const { data, loading } = useQuery(CheckOnboardingProcessDocument, {
    variables: { employeeId: employeeId ?? 0 },
    skip: !employeeId,
  })
  const onboarding = data?.employeeOnboarding?.employeeOnboardingsConnection.nodes[0]
  const process = onboarding?.materializedProcess
  // While loading, the flag is `false` as well, so read `loading` first. The id check keeps a
  // missing process, whose status is not `FINALIZED` either, from counting.
  return {
    loading,
    hasOnboardingProcess:
      Boolean(process?.id) && process?.status !== ProcessesMaterializedProcessStatusEnum.FINALIZED,
    onboardingId: onboarding?.id,
  }
}
