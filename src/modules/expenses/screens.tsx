import { lateComponent } from '@/core/hooks'
import { type InnerScreen, ROUTES, type ScreenTable } from '@/core/navigation'
import type { LocalAttachment, RemoteAttachment } from '@/data/stores/files'

import type { GroupFile } from './groupForm/GroupDraft'

declare module '@/core/navigation/screenParams' {
  interface ScreenParams {
    [ROUTES.expensablesNavigator]: InnerScreen<
      | typeof ROUTES.expensablesScreen
      | typeof ROUTES.expensableFormScreen
      | typeof ROUTES.expensableGroupDetailScreen
    >
    /** The month that is looked at, from 1 to 12; without one, that in which the tab was opened. */
    [ROUTES.expensablesScreen]: { periodMonth: number; periodYear: number } | undefined
    [ROUTES.expensableFormScreen]: {
      /** The expense to open. Links bring it as text. */
      expensableId?: number | string
      /** What a new one is: "Expense" or "Mileage". */
      resourceType?: string
      /** The group that a new one is made in, or that was chosen for it. */
      groupId?: number
      /** The choice of a group says so: the expense is saved at once. */
      addedToGroup?: true
      /** By its key, a working copy that another form hands on. */
      copy?: string
    }
    [ROUTES.expensableAddGroupFormScreen]: {
      /** None while the platform doesn't know the expense. */
      expensableId?: number
      /** The key of the form's working copy. */
      copy: string
    }
    /** A receipt of the open form. What may not be changed, or is just being signed, can't be taken away. */
    [ROUTES.expensablePreviewscreen]: {
      file: LocalAttachment | RemoteAttachment
      isErasable: boolean
      /** The key of the form's working copy. */
      copy: string
    }
    /** Without a group, the form asks for a new one. */
    [ROUTES.expensableGroupFormScreen]:
      | {
          groupId?: number
          /** What the preview says shall go. */
          deletedFile?: GroupFile
        }
      | undefined
    [ROUTES.expensableGroupFilePreviewScreen]: { file: GroupFile; groupId: number; canDelete: boolean }
    [ROUTES.expensableGroupDetailScreen]: {
      groupId: number
      /** What the expense's form has just taken out of the group. */
      removedExpensableId?: number
    }
  }
}

export const screens: ScreenTable = {
  [ROUTES.expensablesScreen]: { component: lateComponent(() => import('./list/ExpensablesListScreen')) },
  [ROUTES.expensableFormScreen]: {
    component: lateComponent(() => import('./expenseForm/ExpensablesFormScreen')),
    hidesTabBar: true,
  },
  [ROUTES.expensablePreviewscreen]: {
    component: lateComponent(() => import('./filePreview/ExpensablePreviewScreen')),
    hidesTabBar: true,
  },
  [ROUTES.expensableAddGroupFormScreen]: {
    component: lateComponent(() => import('./addToGroup/ExpensableAddGroupFormScreen')),
    hidesTabBar: true,
  },
  [ROUTES.expensableGroupFormScreen]: {
    component: lateComponent(() => import('./groupForm/GroupFormScreen')),
    hidesTabBar: true,
  },
  [ROUTES.expensableGroupFilePreviewScreen]: {
    component: lateComponent(() => import('./groupForm/GroupFilePreviewScreen')),
    hidesTabBar: true,
  },
  [ROUTES.expensableGroupDetailScreen]: {
    component: lateComponent(() => import('./groupDetail/GroupDetailScreen')),
    hidesTabBar: true,
  },
}
