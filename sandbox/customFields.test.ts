/*
 * Drives custom fields over HTTP against one sandbox, started on any free port and reset before
 * each test, so that no test builds on values another has filled in. `openDiploma` signs somebody
 * in, finds their document and its folder's fields, and hands back helpers bound to that person's
 * client.
 */
import { createSandbox, type Sandbox } from './index'
import { signIn } from './testClient'

let sandbox: Sandbox
beforeAll(async () => {
  sandbox = await createSandbox({ port: 0 })
})
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

/** Somebody's diploma, with the fields that its folder asks for. */
async function openDiploma(person: string) {
  const client = await signIn(sandbox.url, person)
  const { body: documents } = await client.get('/documents')
  const { id, folder_id } = documents.find(({ filename }: { filename: string }) => /diploma/.test(filename))
  const fieldsOf = async (group: string) =>
    (
      await client.get(
        `/custom_fields/resource_fields/documents-folder/${folder_id}?usage_group_slug[]=${group}`,
      )
    ).body
  // `fillIn` looks a field up here by type or label and takes the first that fits, so a label
  // equal to a type could pick the wrong one.
  const fields: { id: number; field_id: number; field_type: string; label: string }[] =
    await fieldsOf('documents')
  const path = `/custom_fields/values/document/${id}`
  const fillIn = (of: string, value: unknown) =>
    client.post(path, {
      value,
      resource_id: fields.find(({ field_type, label }) => [field_type, label].includes(of))?.id,
    })
  // Asks the platform again each time, so it shows what was kept and not what a post answered.
  const read = async (label: string) =>
    (await client.get(path)).body.find((value: { label: string }) => value.label === label)?.value
  return { client, fields, fieldsOf, fillIn, read, path }
}

test('one folder asks for a field of every kind, and each keeps what fits it', async () => {
  const { fields, fieldsOf, fillIn, read } = await openDiploma('employee')
  expect(new Set(fields.map(({ field_type }) => field_type)).size).toBe(9)
  expect(await fieldsOf('employee-profile')).toEqual([])

  // The same 12.5 is refused as cents, which must be whole, and accepted as money.
  expect(await fillIn('cents', 1250)).toMatchObject({ status: 200, body: { value: 1250 } })
  expect(await fillIn('cents', 12.5)).toMatchObject({
    status: 422,
    body: { errors: { value: expect.anything() } },
  })
  expect(await fillIn('money', 12.5)).toMatchObject({ status: 200 })
  expect(await fillIn('date', 'yesterday')).toMatchObject({ status: 422 })
  // Still 1250: the refused 12.5 has not replaced it.
  expect(await read('Course fee')).toBe(1250)
})

test('a field takes nothing from people whom it isn’t meant for', async () => {
  const own = await openDiploma('employee')
  expect(await own.fillIn('Checked by HR', 'Me')).toMatchObject({ status: 403 })
  expect(await own.read('Checked by HR')).toBe('Marta Quintana')

  // The path carries the first person's document id, and for a colleague it answers as not found,
  // where the owner's forbidden field gave 403.
  const colleague = await signIn(sandbox.url, 'position')
  expect(await colleague.get(own.path)).toMatchObject({ status: 404 })
})
