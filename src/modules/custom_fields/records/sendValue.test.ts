/*
 * Plays out a save whose answer gets lost: the fake platform keeps the value, but the form sees an
 * error. A second record for the same field then saves another value, which has to change the kept
 * entry instead of adding one.
 */
import { HttpError } from '@/data/http'
import { fakePlatform } from '@/data/rest/testing/fakePlatform'

import { CustomFieldValueModel } from './values'
import { CustomFieldTypes, ModelRefs } from './vocabulary'

const PATH = '/custom_fields/values/employee/7'

/** As each form builds it for itself, before anything was filled in. */
function buildValue() {
  // It has no `id`, so it counts as new, and both forms' records share one path and field:
  // `sendValue` finds the first by these.
  const record = new CustomFieldValueModel({ field_id: 3, field_type: CustomFieldTypes.Text, value: '' })
  record.setModelRef(ModelRefs.employee)
  record.setInstanceId(7)
  return record
}

test('a value that has arrived unheard is brought up to date, also from a form that was opened anew', async () => {
  const kept: object[] = []
  let isLineGood = false
  const answer = (content: unknown) => {
    if (isLineGood) return content
    throw new HttpError('Network Error', { method: 'POST', url: PATH, session: 0 })
  }
  const { requests } = fakePlatform({
    [`GET ${PATH}`]: () => answer([...kept]),
    [`POST ${PATH}`]: ({ body }: { body?: object }) => {
      // Keeping comes before answering, so the value is stored even when `answer` throws.
      kept.push({ ...body, id: 1, created_at: new Date().toISOString() })
      return answer(kept[0])
    },
    [`PUT ${PATH}/1`]: ({ body }: { body?: object }) => answer(Object.assign(kept[0] ?? {}, body)),
  })
  await expect(buildValue().saveHeld('Size 41')).rejects.toThrow()
  isLineGood = true
  const reopened = buildValue()
  await reopened.saveHeld('Size 42')
  expect(kept).toMatchObject([{ id: 1, value: 'Size 42' }])
  expect(reopened.toJS()).toMatchObject({ id: 1, value: 'Size 42' })
  // With a single POST, 'Size 42' can only have arrived by PUT.
  expect(requests.filter(({ call }) => call.startsWith('POST'))).toHaveLength(1)
})
