import type { createNativeStackNavigator } from 'expo-router/native-stack'

import { lateComponent } from '@/core/hooks'
import { ROUTES, type Screens } from '@/core/navigation'
import type { OvertimeRequestModel } from '@/data/stores/attendance'

import type { DayBreakConfiguration } from './records/breakConfigurations'
import type { HomeParams } from './records/homeParams'
import { type BaseScreenParams, getBaseScreenParams } from './records/timesheet'
import type { EditRequestModel } from './records/editRequests'
import type { SearchedProject } from './pickers/projectSearch'
import type { Choice, ProjectTimeRecord } from './records/projects'
import type { EditRequestParams } from './requests/routeParams'
import type { ShiftViewParams } from './entry/routeParams'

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

const WorkLocationTypePicker = lateComponent(() => import('./pickers/WorkLocationTypePicker'))
const Workplaces = lateComponent(() => import('./pickers/Workplaces'))

const screens = [
  [ROUTES.homeClockInWorkLocationTypes, WorkLocationTypePicker],
  [ROUTES.homeClockInProjects, lateComponent(() => import('./pickers/ProjectSelector'))],
  [ROUTES.clockInMonthlyView, lateComponent(() => import('./timesheet/month/MonthlyView'))],
  [ROUTES.clockInDailyView, lateComponent(() => import('./timesheet/day/DailyView'))],
  [ROUTES.clockInShiftView, lateComponent(() => import('./entry/ShiftView'))],
  [ROUTES.clockInProjectPicker, lateComponent(() => import('./pickers/ProjectPicker'))],
  [ROUTES.clockInSubprojectPicker, lateComponent(() => import('./pickers/SubprojectPicker'))],
  [ROUTES.clockInRequestsList, lateComponent(() => import('./requests/lists/RequestsList'))],
  [ROUTES.clockInEditRequestEdit, lateComponent(() => import('./requests/EditRequestEdit'))],
  [ROUTES.clockInEditRequestList, lateComponent(() => import('./requests/lists/EditRequestList'))],
  [
    ROUTES.clockInEditRequestWorkLocationTypes,
    lateComponent(() => import('./pickers/EditRequestWorkLocationTypePicker')),
  ],
  [ROUTES.clockInOvertimeRequestRequestList, lateComponent(() => import('./requests/overtime/RequestList'))],
  [
    ROUTES.clockInOvertimeRequestRequestDetail,
    lateComponent(() => import('./requests/overtime/RequestDetail')),
  ],
  [ROUTES.clockInOvertimeRequestRequestEdit, lateComponent(() => import('./requests/overtime/RequestEdit'))],
  [ROUTES.clockInOvertimeRequestAddRequest, lateComponent(() => import('./requests/overtime/AddRequest'))],
  [ROUTES.clockInShiftViewFormWorkLocationTypes, WorkLocationTypePicker],
  [ROUTES.clockInShiftViewFormBreakTypes, lateComponent(() => import('./pickers/BreakTypePicker'))],
  [ROUTES.clockInShiftViewFormWorkplaces, Workplaces],
  [ROUTES.clockInBaseScreenFormWorkplaces, Workplaces],
] as const

/** Where something is being chosen or written, the tab bar would only take room from the keyboard. */
export const screensWithoutTabBar: string[] = [
  ROUTES.clockInShiftView,
  ROUTES.clockInProjectPicker,
  ROUTES.clockInSubprojectPicker,
  ROUTES.clockInShiftViewFormWorkLocationTypes,
  ROUTES.clockInShiftViewFormBreakTypes,
  ROUTES.homeClockInWorkLocationTypes,
  ROUTES.clockInEditRequestEdit,
  ROUTES.clockInEditRequestWorkLocationTypes,
  ROUTES.clockInOvertimeRequestAddRequest,
  ROUTES.clockInOvertimeRequestRequestEdit,
  ROUTES.clockInBaseScreenFormWorkplaces,
  ROUTES.clockInShiftViewFormWorkplaces,
]

/**
 * The screens of time tracking, for any stack: that of the tab, and the one over the tabs, where the home screen
 * opens them.
 */
export function ClockInNavigatorScreens(
  FinalStack: Pick<ReturnType<typeof createNativeStackNavigator<Screens>>, 'Screen'>,
) {
  return screens.map(([name, component]) => (
    <FinalStack.Screen
      key={name}
      name={name}
      component={component}
      initialParams={name === ROUTES.clockInMonthlyView ? getBaseScreenParams() : undefined}
    />
  ))
}
