import { toUploadable, type FileRecord } from '@/platform/files'

/** A file of the device, waiting to be sent. Its media type may be unknown. */
export const isFile = (value: unknown): value is FileRecord =>
  isObject(value) && typeof value.uri === 'string' && 'name' in value && 'type' in value

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null

export const holdsFile = (value: unknown): boolean =>
  isFile(value) || (isObject(value) && Object.values(value).some(holdsFile))

/** The fields of a form as the platform reads them: `ids[]`, `taxes[0][name]`, `user[email]`; no nulls. */
function fields(name: string, value: unknown): [name: string, value: unknown][] {
  if (value === null || value === undefined) return []
  if (isFile(value) || !isObject(value)) return [[name, value]]
  if (!Array.isArray(value))
    return Object.entries(value).flatMap(([key, inner]) => fields(`${name}[${key}]`, inner))
  return value.flatMap((item, index) =>
    fields(isObject(item) && !isFile(item) ? `${name}[${index}]` : `${name}[]`, item),
  )
}

async function toForm(body: object): Promise<FormData> {
  const form = new FormData()
  for (const [name, value] of Object.entries(body).flatMap(([name, value]) => fields(name, value))) {
    if (isFile(value)) form.append(name, await toUploadable(value))
    else form.append(name, String(value))
  }
  return form
}

/** JSON, or a form when the body holds a file. */
export const encodeBody = async (body: object): Promise<string | FormData> =>
  holdsFile(body) ? toForm(body) : JSON.stringify(body)

/** How many files a request takes along, by REST or by GraphQL. */
export function countFiles(body: unknown): number {
  let count = 0
  if (body instanceof FormData) body.forEach(value => (count += typeof value === 'string' ? 0 : 1))
  return count
}
