/*
 * Ties the time tracking routes to their parameters and to their components. The module
 * declaration adds parameter types to the navigation's ScreenParams; it is checked at compile time
 * and leaves nothing at run time. The table is the part that runs, and gives each route a
 * component made by lateComponent, in places with initial parameters or a hidden tab bar. Both are
 * keyed by ROUTES, so a new screen that takes parameters needs an entry in each.
 */
import { lateComponent } from '@/core/hooks'
import { ROUTES, type ScreenTable } from '@/core/navigation'
import type { OvertimeRequestModel } from '@/data/stores/attendance'

import type { DayBreakConfiguration } from './records/breakConfigurations'
import type { HomeParams } from './records/homeParams'
import { type BaseScreenParams, getBaseScreenParams } from './records/timesheet'
import type { EditRequestModel } from './records/editRequests'
import type { SearchedProject } from './pickers/projectSearch'
import type { Choice, ProjectTimeRecord } from './records/projects'
import type { EditRequestParams } from './requests/routeParams'
import type { ShiftViewParams } from './entry/routeParams'

/**
 * The choice may be absent or null, so whoever reads it has to cope with both.
 */
interface WorkLocationChoice {
  selectedWorkLocationType?: string | null
}

/**
 * Partial makes each of the timesheet's parameters optional here, so a reader of this type can't
 * count on finding them.
 */
interface WorkplaceChoice extends Partial<BaseScreenParams> {
  /** A location's id, as text. */
  selectedWorkplace?: string
}

/**
 * The two routes that open WorkLocationTypePicker take this shape. The picker for edit requests
 * has a component of its own and is given the type of location alone.
 */
interface WorkLocationAndPlaceChoice extends WorkLocationChoice, WorkplaceChoice {
  /** Who works at the office says at which one. */
  showWorkPlace?: boolean
}

/**
 * Shared by the pickers for projects and subprojects; the second adds its own selection to it.
 */
interface ProjectChoice {
  selectedProjectValue?: Choice
  /** Whether a request asked, or an entry of the timesheet. */
  isEditRequest?: boolean
}

/**
 * This extends the module's types only because the file has imports of its own. In a file without
 * any, the block would declare the module anew and hide its real exports.
 */
declare module '@/core/navigation/screenParams' {
  // The computed keys need ROUTES members with literal types; TypeScript refuses a key in an
  // interface that is merely a string.
  interface ScreenParams {
    /**
     * The table below gives this route initial parameters from getBaseScreenParams. The daily view
     * has none there, so whoever opens it must pass them.
     */
    [ROUTES.clockInMonthlyView]: BaseScreenParams
    [ROUTES.clockInDailyView]: BaseScreenParams
    [ROUTES.clockInShiftView]: ShiftViewParams
    [ROUTES.clockInEditRequestEdit]: EditRequestParams
    /**
     * Takes the model and not an id, so the request must be at hand before this screen or the one
     * for editing can be opened.
     */
    [ROUTES.clockInOvertimeRequestRequestDetail]: { overtimeRequest: OvertimeRequestModel }
    [ROUTES.clockInOvertimeRequestRequestEdit]: { overtimeRequest: OvertimeRequestModel }
    /**
     * There is no model yet, so the employee is all that is required; day and hours come along
     * when the caller knows them.
     */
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
      /**
       * The caller brings the configurations, and readonly keeps the picker from changing that
       * list through this type.
       */
      breakConfigurations: readonly DayBreakConfiguration[]
      /** There when the break is one that somebody asks for. */
      editRequest?: EditRequestModel
    }
    [ROUTES.clockInProjectPicker]: ProjectChoice
    /**
     * An intersection, so the chosen project and isEditRequest arrive together with the
     * subproject.
     */
    [ROUTES.clockInSubprojectPicker]: ProjectChoice & {
      selectedSubprojectValue?: Choice
      /** What the entry is booked on so far. */
      projectTimeRecord?: ProjectTimeRecord
    }
    [ROUTES.homeClockInProjects]: {
      projects: readonly SearchedProject[]
      /**
       * Takes its type from HomeParams, so a change there holds here without a second edit.
       */
      projectByProjectWorker: HomeParams['projectByProjectWorker']
      selectedProject?: number | null
      selectedSubproject?: number | null
    }
  }
}

/**
 * Made once, outside the table, because two routes open it; the same goes for Workplaces.
 */
const WorkLocationTypePicker = lateComponent(() => import('./pickers/WorkLocationTypePicker'))
const Workplaces = lateComponent(() => import('./pickers/Workplaces'))

/** They stand in the tab's stack, and in that of the home screen, which opens them too. */
export const clockInScreens: ScreenTable = {
  [ROUTES.clockInMonthlyView]: {
    component: lateComponent(() => import('./timesheet/month/MonthlyView')),
    getInitialParams: getBaseScreenParams,
  },
  [ROUTES.homeClockInWorkLocationTypes]: { component: WorkLocationTypePicker, hidesTabBar: true },
  [ROUTES.homeClockInProjects]: { component: lateComponent(() => import('./pickers/ProjectSelector')) },
  [ROUTES.clockInDailyView]: { component: lateComponent(() => import('./timesheet/day/DailyView')) },
  [ROUTES.clockInShiftView]: {
    component: lateComponent(() => import('./entry/ShiftView')),
    hidesTabBar: true,
  },
  [ROUTES.clockInProjectPicker]: {
    component: lateComponent(() => import('./pickers/ProjectPicker')),
    hidesTabBar: true,
  },
  [ROUTES.clockInSubprojectPicker]: {
    component: lateComponent(() => import('./pickers/SubprojectPicker')),
    hidesTabBar: true,
  },
  [ROUTES.clockInRequestsList]: { component: lateComponent(() => import('./requests/lists/RequestsList')) },
  [ROUTES.clockInEditRequestEdit]: {
    component: lateComponent(() => import('./requests/EditRequestEdit')),
    hidesTabBar: true,
  },
  [ROUTES.clockInEditRequestList]: {
    component: lateComponent(() => import('./requests/lists/EditRequestList')),
  },
  [ROUTES.clockInEditRequestWorkLocationTypes]: {
    component: lateComponent(() => import('./pickers/EditRequestWorkLocationTypePicker')),
    hidesTabBar: true,
  },
  [ROUTES.clockInOvertimeRequestRequestList]: {
    component: lateComponent(() => import('./requests/overtime/RequestList')),
  },
  [ROUTES.clockInOvertimeRequestRequestDetail]: {
    component: lateComponent(() => import('./requests/overtime/RequestDetail')),
  },
  [ROUTES.clockInOvertimeRequestRequestEdit]: {
    component: lateComponent(() => import('./requests/overtime/RequestEdit')),
    hidesTabBar: true,
  },
  [ROUTES.clockInOvertimeRequestAddRequest]: {
    component: lateComponent(() => import('./requests/overtime/AddRequest')),
    hidesTabBar: true,
  },
  [ROUTES.clockInShiftViewFormWorkLocationTypes]: { component: WorkLocationTypePicker, hidesTabBar: true },
  [ROUTES.clockInShiftViewFormBreakTypes]: {
    component: lateComponent(() => import('./pickers/BreakTypePicker')),
    hidesTabBar: true,
  },
  [ROUTES.clockInShiftViewFormWorkplaces]: { component: Workplaces, hidesTabBar: true },
  [ROUTES.clockInBaseScreenFormWorkplaces]: { component: Workplaces, hidesTabBar: true },
}
