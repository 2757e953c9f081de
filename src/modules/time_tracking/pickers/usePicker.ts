import { type ParamListBase, type RouteProp, useRoute } from 'expo-router/react-navigation'

import { ROUTES, useStackNavigation } from '@/core/navigation'

type FormRoute = typeof ROUTES.clockInShiftView | typeof ROUTES.clockInEditRequestEdit

/**
 * What a picker was told, and the ways to hand a choice back. Whoever opened it keeps its state in the parameters of
 * its own route, so it gets back all that it sent, with the choice laid over it.
 */
export function usePicker<Params extends object>() {
  const navigation = useStackNavigation()
  const route = useRoute<RouteProp<ParamListBase>>()
  const params = (route.params ?? {}) as Partial<Params>
  return {
    navigation,
    /** A picker can serve several openers, each under a name of its own. */
    routeName: route.name,
    params,
    answerForm: (form: FormRoute, choice: object) =>
      navigation.popTo(form, { ...params, ...choice }, { merge: true }),
    answerHome: (choice: object) =>
      navigation.popTo(ROUTES.bottomNavigatorScreen, {
        screen: ROUTES.homeTab,
        params: { screen: 'Home', params: { ...params, ...choice } },
      }),
  }
}
