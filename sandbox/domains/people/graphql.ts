import type { Resolvers } from '../../core/domain'
import { company } from '../company/state'
import type { Access, Employee } from './records'
import { people } from './state'

export const peopleResolvers: Resolvers = {
  apiCore: {
    currents: (_source, _args, { me }) => [{ access: me.access, employee: me.employee, company: me.company }],
  },

  ApiCoreAccess: {
    avatar: () => null,
    avatarFull: () => null,
    npsAttempt: () => null,
    npsDue: () => false,
    employee: (access: Access, _args, call) =>
      people(call).employees.find(({ access_id }) => access_id === access.id) ?? null,
  },

  EmployeesEmployee: {
    _policies:
      ({ id }: Employee) =>
      () => ({ id, can: true }),
    attendanceEmployeesSettingId: () => null,
    bankingCardholder: () => null,
    access: (employee: Employee, _args, call) => people(call).accesses.get(employee.access_id) ?? null,
    legalEntity: (employee: Employee, _args, call) =>
      company(call).legalEntities.get(employee.legal_entity_id) ?? null,
    manager: (employee: Employee, _args, call) => people(call).employees.get(employee.manager_id) ?? null,
    referenceContract: (employee: Employee, _args, call) => {
      const entity = company(call).legalEntities.get(employee.legal_entity_id)
      return { id: employee.id, country: entity?.country ?? null, job_title: employee.job_title }
    },
    reportsConnection: (employee: Employee, _args, call) => ({
      totalCount: people(call).employees.filter(({ manager_id }) => manager_id === employee.id).length,
    }),
  },
}
