/*
 * Picks one of three ways out by the origin it is given. Two of them only leave the signing page,
 * while the folder way first takes the documents stack back to its list and then leaves for the
 * tabs.
 */
import {
  findStack,
  goBackToList,
  navigationRef,
  ROUTES,
  useIsInFront,
  useLeaveForList,
  useLeaveScreen,
} from '@/core/navigation'

import { CallbackOrigin } from '../records/callbackOrigin'

/** Leads back to where somebody came from, over whatever lies between. */
export function useReturn() {
  const leaveScreen = useLeaveScreen()
  const leaveForInbox = useLeaveForList(ROUTES.inbox)
  const leaveForTab = useLeaveForList(ROUTES.bottomNavigatorScreen)
  const isInFront = useIsInFront()
  const leaveForFolder = () => {
    // Without being in front, or without such a stack, the inner step is skipped.
    const stack = isInFront() && findStack(ROUTES.documentsNavigator)
    // The target addresses the action to the documents stack and not to the navigator in focus.
    if (stack) navigationRef.dispatch({ ...goBackToList(stack, ROUTES.documentsScreen), target: stack.key })
    leaveForTab()
  }
  const ways = {
    [CallbackOrigin.GO_BACK]: leaveScreen,
    [CallbackOrigin.INBOX]: leaveForInbox,
    [CallbackOrigin.FOLDER]: leaveForFolder,
  }
  return (origin: CallbackOrigin) => ways[origin]()
}
