import { requireSuccess } from '@/data/http'

interface FormStore<Form> {
  fetch(options: { data: { id: number } }): Promise<unknown>
  at(index: number): Form | undefined
}

/** The form that a set of questions belongs to. Asked for one by its id, the platform brings that one alone. */
export async function fetchForm<Form>(store: FormStore<Form>, id: number | undefined) {
  if (!id) return undefined
  requireSuccess(await store.fetch({ data: { id } }))
  return store.at(0)
}
