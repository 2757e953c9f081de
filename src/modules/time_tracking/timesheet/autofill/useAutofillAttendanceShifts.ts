import { useMutation } from '@apollo/client/react'

import {
  AutofillAttendanceShiftDocument,
  type AutofillAttendanceShiftMutationVariables,
} from '@/data/graphql/generated/operations/AutofillAttendanceShift'
import { InconsistenciesDocument } from '@/data/graphql/generated/operations/Inconsistencies'

/** Has the platform write down what was planned, for days that are blank so far. A failed call rejects. */
export function useAutofillAttendanceShifts() {
  // A day that was blank is no longer one without a clock-in.
  const [send, { loading }] = useMutation(AutofillAttendanceShiftDocument, {
    refetchQueries: [InconsistenciesDocument],
  })
  return {
    loading,
    autofillTimesheet: (variables: AutofillAttendanceShiftMutationVariables) => send({ variables }),
  }
}
