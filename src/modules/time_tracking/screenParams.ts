import type { ROUTES } from '@/core/navigation'
import type { OvertimeRequestModel } from '@/data/stores/attendance'

import type { DayBreakConfiguration } from './breakConfigurations'
import type { HomeParams } from './clockIn/homeParams'
import type { BaseScreenParams } from './context'
import type { EditRequestModel } from './editRequests'
import type { SearchedProject } from './pickers/projectSearch'
import type { Choice, ProjectTimeRecord } from './projectRecords'
import type { EditRequestParams } from './requests/routeParams'
import type { ShiftViewParams } from './shiftView/routeParams'

interface WorkLocationChoice {
  selectedWorkLocationType?: string | null
}

interface WorkplaceChoice extends Partial<BaseScreenParams> {
  /** A location's id, as text. */
  selectedWorkplace?: string
}

interface WorkLocationAndPlaceChoice extends WorkLocationChoice, WorkplaceChoice {
  /** Who works at the office says at which one. */
  showWorkPlace?: boolean
}

interface ProjectChoice {
  selectedProjectValue?: Choice
  /** Whether a request asked, or an entry of the timesheet. */
  isEditRequest?: boolean
}

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.home]: HomeParams | undefined
    [ROUTES.clockInMonthlyView]: BaseScreenParams
    [ROUTES.clockInDailyView]: BaseScreenParams
    [ROUTES.clockInShiftView]: ShiftViewParams
    [ROUTES.clockInEditRequestEdit]: EditRequestParams
    [ROUTES.clockInOvertimeRequestRequestDetail]: { overtimeRequest: OvertimeRequestModel }
    [ROUTES.clockInOvertimeRequestRequestEdit]: { overtimeRequest: OvertimeRequestModel }
    [ROUTES.clockInOvertimeRequestAddRequest]: {
      employeeId: number
      /** Decimal hours: those of the day that nobody has approved yet. */
      hoursAmount?: number
      /** "yyyy-MM-dd" */
      date?: string
    }

    [ROUTES.homeClockInWorkLocationTypes]: WorkLocationAndPlaceChoice
    [ROUTES.clockInShiftViewFormWorkLocationTypes]: WorkLocationAndPlaceChoice
    [ROUTES.clockInEditRequestWorkLocationTypes]: WorkLocationChoice
    [ROUTES.clockInBaseScreenFormWorkplaces]: WorkplaceChoice
    [ROUTES.clockInShiftViewFormWorkplaces]: WorkplaceChoice
    [ROUTES.clockInShiftViewFormBreakTypes]: {
      selectedBreakTypeId?: number
      breakConfigurations: readonly DayBreakConfiguration[]
      /** There when the break is one that somebody asks for. */
      editRequest?: EditRequestModel
    }
    [ROUTES.clockInProjectPicker]: ProjectChoice
    [ROUTES.clockInSubprojectPicker]: ProjectChoice & {
      selectedSubprojectValue?: Choice
      /** What the entry is booked on so far. */
      projectTimeRecord?: ProjectTimeRecord
    }
    [ROUTES.homeClockInProjects]: {
      projects: readonly SearchedProject[]
      projectByProjectWorker: HomeParams['projectByProjectWorker']
      selectedProject?: number | null
      selectedSubproject?: number | null
    }
  }
}
