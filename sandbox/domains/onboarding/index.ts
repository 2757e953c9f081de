/*
 * Shows onboarding as steps with items, worked out on request from the tasks of the person being
 * onboarded. The seeds of those tasks give the order of the steps, both for one person's run and
 * for the process in general. Each view ends with an extra step for the survey, so the two have
 * the same number of steps.
 */
import { connection } from '../../core/connection'
import type { Call, Domain } from '../../core/domain'
import { people } from '../people/state'
import type { Task } from '../tasks/records'
import { ONBOARDING } from '../tasks/seeds'
import { tasks } from '../tasks/state'
import { onboardings, type Onboarding } from './state'

type Process = Onboarding['materialized_process']

interface Item {
  id: number
  action_identifier: string | null
  resource_id: number
  resource_type: string
  status: string
}

/**
 * A Set keeps the order of first appearance, so the steps follow the seeds and each is named once.
 */
const STEPS = [...new Set(ONBOARDING.map(({ step }) => step))]

/**
 * Goes from the process to its onboarding, on to the employee and their access. Since everybody's
 * run shares one process, `process_id` alone would mix people; the owner and first assignee tell
 * them apart.
 */
function tasksIn(call: Call, { id, process }: Process): Task[] {
  const onboarding = onboardings(call).all.find(each => each.materialized_process.id === id)
  const owner = people(call).employees.get(onboarding?.employee_id)?.access_id
  return tasks(call).all.filter(
    ({ process_id, owner_access_id, assignee_access_ids }) =>
      process_id === process.id && owner_access_id === owner && assignee_access_ids[0] === owner,
  )
}

const describeItem = ({ id, completed_at }: Task): Item => ({
  id,
  action_identifier: null,
  resource_id: id,
  resource_type: 'Tasks::Task',
  status: completed_at ? 'completed' : 'pending',
})

/** The survey about the first days has gone out. Actions are numbered apart from tasks: here both have the same number. */
const describeSurvey = (process: Process, [firstTask]: Task[]): Item => ({
  id: 900_000 + process.id,
  action_identifier: 'send_survey_action',
  resource_id: firstTask?.id ?? 1,
  resource_type: 'Processes::MaterializedAction',
  status: 'completed',
})

export const domain: Domain = {
  resolvers: {
    employeeOnboarding: {
      // Null or no list means everybody, whereas an empty list matches nobody.
      employeeOnboardingsConnection: (_source, { employeeIds }: { employeeIds?: number[] | null }, call) =>
        connection(
          onboardings(call).all.filter(
            ({ employee_id }) => !employeeIds || employeeIds.includes(employee_id),
          ),
        ),
    },

    ProcessesMaterializedProcess: {
      materializedStepsConnection: (process: Process, _args, call) => {
        const all = tasksIn(call, process)
        // A step without tasks stays as an empty list, so the places still agree with those in
        // stepsConnection.
        const steps = STEPS.map(name => all.filter(({ step }) => step === name).map(describeItem))
        return connection(
          [...steps, [describeSurvey(process, all)]].map((items, place) => ({
            id: process.id * 10 + place,
            materialized_items_connection: connection(items),
          })),
        )
      },
    },
    ProcessesProcess: {
      // Counts come from the seeds, not from anybody's tasks; the final 1 is the survey. Process
      // 12501 numbers its steps 125010, 125011 and so on.
      stepsConnection: ({ id }: Process['process']) =>
        connection(
          [...STEPS.map(name => ONBOARDING.filter(({ step }) => step === name).length), 1].map(
            (totalCount, place) => ({ id: id * 10 + place, items_connection: { totalCount } }),
          ),
        ),
    },
  },
}
