import { ROUTES, useLeaveForList, useLeaveScreen } from '@/core/navigation'

import { CallbackOrigin } from '../records/callbackOrigin'

const documents = {
  screen: ROUTES.documentsNavigator,
  params: { screen: ROUTES.documentsScreen, pop: true },
}

/** Leads back to where somebody came from, over whatever lies between. */
export function useReturn() {
  const leaveScreen = useLeaveScreen()
  const leaveForInbox = useLeaveForList(ROUTES.inbox)
  const leaveForFolder = useLeaveForList(ROUTES.bottomNavigatorScreen, documents)
  const ways = {
    [CallbackOrigin.GO_BACK]: leaveScreen,
    [CallbackOrigin.INBOX]: leaveForInbox,
    [CallbackOrigin.FOLDER]: leaveForFolder,
  }
  return (origin: CallbackOrigin) => ways[origin]()
}
