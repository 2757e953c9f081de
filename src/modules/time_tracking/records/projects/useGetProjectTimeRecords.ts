import { useAnswer } from '@/data/graphql'
import {
  GetProjectTimeRecordsDocument,
  type GetProjectTimeRecordsQuery,
} from '@/data/graphql/generated/operations/GetProjectTimeRecords'

/** A shift's booking on a project. */
export type ProjectTimeRecord = NonNullable<
  GetProjectTimeRecordsQuery['projectManagement']
>['timeRecords'][number]

interface TimeRecordsQuestion {
  /** Nothing is asked while this is false. */
  fetchData: boolean
  employeeIds: number[]
  /** 1 to 12; with no month, the platform tells the bookings of all. */
  month?: number
  year?: number
  withSubprojects: boolean
}

const noRecords: readonly ProjectTimeRecord[] = []

/** What people have booked on projects in a month. Clocking in books, too, on any device: an older answer won't do. */
export function useGetProjectTimeRecords({ fetchData, ...variables }: TimeRecordsQuestion) {
  const { data, ...question } = useAnswer(GetProjectTimeRecordsDocument, {
    variables,
    skip: !fetchData,
    fetchPolicy: 'network-only',
  })
  const timeRecords: readonly ProjectTimeRecord[] = data?.projectManagement?.timeRecords ?? noRecords

  const getProjectTimeRecordForShift = (shiftId: number | null | undefined) =>
    shiftId ? timeRecords.find(({ attendanceShiftId }) => attendanceShiftId === shiftId) : undefined

  return { ...question, timeRecords, getProjectTimeRecordForShift }
}
