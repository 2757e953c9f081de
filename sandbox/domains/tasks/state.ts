/*
 * Holds the tasks and the files attached to them, and fills both from the seed lists. `give` turns
 * one seed into a task for one employee, with `dataOf` adding what its type needs; `giveDataTask`
 * builds on it for requests in which one person tells the data of another. People, documents and
 * onboardings are read along the way, and sample files and papers are created in their states.
 * Afterwards other code reads through `tasksOf` and `isInState` and attaches files with `addFile`.
 */
import { daysFromToday, localNow } from '../../core/dates'
import { defineState, type Platform } from '../../core/platform'
import { Table } from '../../core/table'
import { customFields } from '../custom_fields/state'
import { documents } from '../documents/state'
import { writeSample } from '../files/samples'
import { storeFile } from '../files/state'
import { onboardings } from '../onboarding/state'
import type { Employee } from '../people/records'
import { people } from '../people/state'
import type { Task, TaskFile } from './records'
import { CONTRACT_TASKS } from './contractTasks'
import { PERSONAL_TASKS } from './personalTasks'
import { EVERY_KIND, NEWCOMERS_DAY, ONBOARDING } from './seeds'

/**
 * The seeds' own interface isn't exported, so the type is read off one of the lists.
 */
type Seed = (typeof EVERY_KIND)[number]

/**
 * How many tasks at the start of `ONBOARDING` are done for everybody: places 0, 1 and 2.
 */
const DONE = 3

export const tasks = defineState(platform => {
  const all = new Table<Task>(18001)
  const files = new Table<TaskFile>(18501)
  const { employees, findByKey, newcomer, welcomed } = people(platform)
  const papers = documents(platform)
  const folder = papers.folders.find(({ name }) => name === 'Certificates')
  const byEmail = (email: string | undefined) => employees.find(employee => employee.email === email)

  /** What the types ask for beside the task itself. */
  const dataOf = (
    { type, name, due_on }: Pick<Task, 'type' | 'name' | 'due_on'>,
    { id: employee_id, access_id }: Employee,
  ) => {
    const folder_id = folder?.id ?? 0
    if (type === 'upload_document') {
      return { upload_document_type_data: { employee_id, folder_id, folder_name: folder?.name ?? '' } }
    }
    if (type === 'data_collection') {
      // The fields are kept as a JSON string, so every configuration has to be serialised before
      // it is stored.
      const configuration = [{ resource: 'employee', categories: [{ category: 'address' }] }]
      return {
        data_collection_type_data: { employee_id, configuration_fields: JSON.stringify(configuration) },
      }
    }
    if (type === 'sign_documents') {
      // Creates the paper to sign as well, with the task's due date, so each call of `dataOf` for
      // this type adds another document.
      const { id } = papers.addToSign({ id: employee_id, access_id }, null, `${name}.pdf`, name, due_on)
      return { signature_documents_type_data: { employee_id, folder_id: null, document_ids: [id] } }
    }
    if (type === 'send_document_template') {
      // Adds a document too, one that is still to be filled in.
      const { id } = papers.add('employee_my_documents', null, employee_id, `${name}.pdf`, {
        status: 'to_fill',
      })
      return { send_document_template_type_data: { employee_id, folder_id: null, document_id: id } }
    }
    return {}
  }

  // Links a file that has been stored already; it doesn't store the bytes itself.
  const addFile = (task_id: number, file_id: number, is_upload: boolean) =>
    files.add({ task_id, file_id, is_upload, created_at: platform.now().toISOString() })

  // `more` is spread last and so wins over both the seed and `dataOf`.
  const give = (employee: Employee, seed: Seed, more: Partial<Task> = {}) => {
    const { name, type = 'single_task', due, done } = seed
    // Compared with undefined because 0 is a real value: it means due today.
    const due_on = due === undefined ? null : daysFromToday(platform, due)
    // The four type fields start as null, and `dataOf` then fills at most one of them. The
    // employee comes first among the assignees, followed by as many `person…` colleagues as
    // `others` says. With `done: 8` the task was completed eight days ago, counted in local days
    // and stored in UTC.
    const task = all.add({
      name,
      type,
      content: seed.content ?? null,
      due_on,
      completed_at: done === undefined ? null : localNow(platform).minus({ days: done }).toUTC().toISO(),
      assignee_access_ids: [
        employee.access_id,
        ...employees
          .filter(({ email }) => email.startsWith('person'))
          .slice(0, seed.others ?? 0)
          .map(({ access_id }) => access_id),
      ],
      is_locked: seed.isLocked ?? false,
      process_id: null,
      step: seed.step ?? null,
      is_mandatory: !seed.isOptional,
      owner_access_id: null,
      upload_document_type_data: null,
      data_collection_type_data: null,
      signature_documents_type_data: null,
      send_document_template_type_data: null,
      ...dataOf({ type, name, due_on }, employee),
      ...more,
    })
    // The files come after the task because they need its id. Each call stores a new file, even
    // for a name used before.
    const store = (filename: string) => storeFile(platform, writeSample(filename, name)).id
    for (const filename of seed.files ?? []) addFile(task.id, store(filename), false)
    for (const filename of seed.uploads ?? []) addFile(task.id, store(filename), true)
  }

  const now = platform.now().toISOString()
  for (const { employee_id, materialized_process } of onboardings(platform).all.all) {
    const employee = employees.get(employee_id)
    if (!employee) continue
    // The seeds carry no `done`, so completion is set here: at place 2 a task is done for
    // everybody, at place 3 only for the welcomed employee.
    ONBOARDING.forEach((seed, place) =>
      give(employee, seed, {
        process_id: materialized_process.process.id,
        owner_access_id: employee.access_id,
        completed_at: place < DONE || employee === welcomed ? now : null,
      }),
    )
  }
  for (const seed of NEWCOMERS_DAY) give(newcomer, seed)

  const busy = findByKey('tasks')
  if (busy) {
    for (const seed of EVERY_KIND) give(busy, seed)
    // Here the one who does the task and the one whom the process is about are different people.
    give(
      busy,
      { name: 'Show Paula how the till closes', due: 2, step: 'First week' },
      {
        process_id: onboardings(platform).all.all[0]?.materialized_process.process.id,
        owner_access_id: newcomer.access_id,
      },
    )
  }

  /** Asks one person for what another one's record, or contract, should say. */
  const giveDataTask = (
    { assignee, about, ...seed }: Seed & { assignee: string; about: string },
    configure: (subject: Employee) => string,
  ) => {
    // If either of the two can't be found, no task is given and nothing is reported.
    const [doer, subject] = [byEmail(`${assignee}@quorvelle.test`), byEmail(`${about}@quorvelle.test`)]
    if (!doer || !subject) return
    // `dataOf` first fills in a request for the doer's own address, which the entry here then
    // replaces with the subject's data.
    give(
      doer,
      { ...seed, type: 'data_collection' },
      {
        data_collection_type_data: { employee_id: subject.id, configuration_fields: configure(subject) },
        process_id: onboardings(platform).all.all[0]?.materialized_process.process.id,
        owner_access_id: subject.access_id,
      },
    )
  }

  for (const { categories, ...seed } of CONTRACT_TASKS) {
    // Built from the subject, since the custom fields to ask for depend on that person's legal
    // entity.
    giveDataTask(seed, ({ legal_entity_id }) => {
      const asked = customFields(platform).definitions.filter(
        ({ model_ref, instance_id }) => model_ref === 'legal_entity' && instance_id === legal_entity_id,
      )
      // Spreading `false` adds nothing, so only `contract_custom_fields` carries a configuration.
      const configuration = categories.map(category => ({
        category,
        ...(category === 'contract_custom_fields' && {
          configuration: { field_ids: asked.map(({ id }) => id) },
        }),
      }))
      return JSON.stringify([{ resource: 'contract', categories: configuration }])
    })
  }

  for (const { categories, folderAt, isUnreadable, ...seed } of PERSONAL_TASKS) {
    // With `folderAt: 1` the folder goes to the second category, such as `bank_information` in the
    // list `address`, `bank_information`, `salary`. Without `folderAt` no place matches.
    const configuration = categories.map((category, place) => ({
      category,
      ...(place === folderAt && { configuration: { folder_id: folder?.id } }),
    }))
    // The plain words aren't JSON, so parsing them throws.
    giveDataTask(seed, () =>
      isUnreadable
        ? 'everything, please'
        : JSON.stringify([{ resource: 'employee', categories: configuration }]),
    )
  }
  return { all, files, addFile }
})

/**
 * Includes tasks that the person shares with others, whether open or done.
 */
export const tasksOf = (from: { platform: Platform }, accessId: number) =>
  tasks(from).all.filter(({ assignee_access_ids }) => assignee_access_ids.includes(accessId))

/** Whether a task is in the state that lists ask for. */
export function isInState(
  from: { platform: Platform },
  { completed_at, due_on }: Task,
  status: string,
): boolean {
  if (status === 'completed') return completed_at !== null
  if (status === 'incompleted') return completed_at === null
  // Days written as year, month and day sort as text in the order of time, so `2026-03-09` is less
  // than `2026-03-10` and no parsing is needed.
  const today = localNow(from).toFormat('yyyy-MM-dd')
  const isDue: Record<string, boolean> = {
    due_today: due_on === today,
    over_due: due_on !== null && due_on < today,
    due_in_future: due_on !== null && due_on > today,
    no_due: due_on === null,
  }
  // A due state also demands that the task is open: one that was due yesterday but is done isn't
  // `over_due`. A status that isn't listed lets everything through.
  return !(status in isDue) || (completed_at === null && isDue[status] === true)
}
