import type { ROUTES } from '@/core/navigation'

/** Anything, until each screen here says what it has to be told. */
type Untold = object | undefined

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.homeClockInWorkLocationTypes]: Untold
    [ROUTES.homeClockInProjects]: Untold
    [ROUTES.clockInMonthlyView]: Untold
    [ROUTES.clockInDailyView]: Untold
    [ROUTES.clockInShiftView]: Untold
    [ROUTES.clockInProjectPicker]: Untold
    [ROUTES.clockInSubprojectPicker]: Untold
    [ROUTES.clockInRequestsList]: Untold
    [ROUTES.clockInEditRequestEdit]: Untold
    [ROUTES.clockInEditRequestList]: Untold
    [ROUTES.clockInEditRequestWorkLocationTypes]: Untold
    [ROUTES.clockInOvertimeRequestRequestList]: Untold
    [ROUTES.clockInOvertimeRequestRequestDetail]: Untold
    [ROUTES.clockInOvertimeRequestRequestEdit]: Untold
    [ROUTES.clockInOvertimeRequestAddRequest]: Untold
    [ROUTES.clockInShiftViewFormWorkLocationTypes]: Untold
    [ROUTES.clockInShiftViewFormBreakTypes]: Untold
    [ROUTES.clockInShiftViewFormWorkplaces]: Untold
    [ROUTES.clockInBaseScreenFormWorkplaces]: Untold
    [ROUTES.home]: Untold
  }
}
