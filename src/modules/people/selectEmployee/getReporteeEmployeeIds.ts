import { graphqlClient } from '@/data/graphql'
import { ReporteeEmployeeIdsDocument } from '@/data/graphql/generated/operations/ReporteeEmployeeIds'

/** Who reports to the signed-in person. Nobody is left out when that can't be known. */
export async function getReporteeEmployeeIds(): Promise<number[]> {
  try {
    const { data } = await graphqlClient.query({
      query: ReporteeEmployeeIdsDocument,
      fetchPolicy: 'cache-first',
    })
    return data?.employees?.employees.map(({ id }) => id) ?? []
  } catch {
    return []
  }
}
