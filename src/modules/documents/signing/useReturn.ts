import { StackActions } from 'expo-router/react-navigation'

import { ROUTES, useLeaveScreen, useStackNavigation } from '@/core/navigation'

import { CallbackOrigin } from '../records/callbackOrigin'

/** Leads back to where somebody came from, over whatever lies between. */
export function useReturn() {
  const navigation = useStackNavigation()
  const leaveScreen = useLeaveScreen()
  return (origin: CallbackOrigin) => {
    switch (origin) {
      case CallbackOrigin.GO_BACK:
        return leaveScreen()
      case CallbackOrigin.INBOX:
        return navigation.dispatch(StackActions.popTo(ROUTES.inbox))
      case CallbackOrigin.FOLDER: {
        const documents = { screen: ROUTES.documentsScreen, pop: true }
        const tab = { screen: ROUTES.documentsNavigator, params: documents }
        return navigation.dispatch(StackActions.popTo(ROUTES.bottomNavigatorScreen, tab))
      }
    }
  }
}
