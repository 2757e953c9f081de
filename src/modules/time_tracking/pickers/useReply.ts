import { ROUTES, type Screens, useHandBack } from '@/core/navigation'

type FormRoute = typeof ROUTES.clockInShiftView | typeof ROUTES.clockInEditRequestEdit

/** The ways back of the pickers: to the form that asked, and to the home screen, for the next clock-in. */
export function useReply() {
  const handBack = useHandBack()
  return {
    answerForm: <Form extends FormRoute>(form: Form, choice: Partial<Screens[Form]>) =>
      handBack(form, choice),
    answerHome: (choice: NonNullable<Screens[typeof ROUTES.home]>) => handBack(ROUTES.home, choice),
  }
}
