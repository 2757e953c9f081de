import { useRoute } from 'expo-router/react-navigation'

type Id = 'employeeId' | 'accessId'

const toId = (value: unknown) => Number(value) || undefined

/** Whom the page is about. An address says it in text, another screen with a number. */
export function useCleanParams(): Partial<Record<Id, number>> {
  const params: Partial<Record<Id, unknown>> = useRoute().params ?? {}
  return { employeeId: toId(params.employeeId), accessId: toId(params.accessId) }
}
