import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import type { Access, Employee, Persona, User } from './records'

const PASSWORD = 'quorvelle'

export const people = defineState(platform => {
  const { bakery, studio, legalEntities, locations, teams } = company(platform)
  const users = new Table<User>(201)
  const accesses = new Table<Access>(1001)
  const employees = new Table<Employee>(4001)
  const personas: Persona[] = []

  const employ = (
    user: User,
    first_name: string,
    last_name: string,
    more: Partial<Employee & Access> = {},
  ) => {
    const company_id = more.company_id ?? bakery.id
    const names = { first_name, last_name, full_name: `${first_name} ${last_name}` }
    const access = accesses.add({
      ...names,
      user_id: user.id,
      company_id,
      locale: more.locale ?? 'en',
      is_staff: more.is_staff ?? false,
      time_format: more.time_format ?? 24,
    })
    const employee = employees.add({
      ...names,
      access_id: access.id,
      company_id,
      legal_entity_id: legalEntities.find(entity => entity.company_id === company_id)?.id ?? 0,
      location_id:
        more.location_id ?? locations.find(location => location.company_id === company_id)?.id ?? 0,
      manager_id: more.manager_id ?? null,
      team_ids:
        more.team_ids ??
        teams
          .filter(team => team.company_id === company_id)
          .slice(0, 1)
          .map(({ id }) => id),
      email: user.email,
      preferred_name: null,
      job_title: more.job_title ?? 'Baker',
      has_regular_access: more.has_regular_access ?? true,
    })
    return { access, employee }
  }

  const join = (
    key: string,
    first: string,
    last: string,
    about: string,
    { user: login, ...more }: Partial<Employee & Access> & { user?: Partial<User> } = {},
  ) => {
    const email = `${key}@quorvelle.test`
    const user = users.add({
      email,
      password: PASSWORD,
      has_second_factor: false,
      password_expired: false,
      ...login,
    })
    personas.push({ key, email, password: PASSWORD, name: `${first} ${last}`, about })
    return { user, ...employ(user, first, last, more) }
  }

  const manager = join('manager', 'Marta', 'Quintana', 'Everything is on; approves what the others ask for', {
    job_title: 'Head of operations',
  })
  const manager_id = manager.employee.id
  join('employee', 'Elías', 'Romero', 'A plain employee who clocks in from the phone', { manager_id })
  join('mfa', 'Noa', 'Ferrer', 'Needs the second factor 123456', {
    manager_id,
    user: { has_second_factor: true },
  })
  join('expired', 'Pau', 'Soler', 'Has to choose a new password first', {
    manager_id,
    user: { password_expired: true },
  })
  join('staff', 'Sofía', 'Lindqvist', 'Works for the platform: developer tools and signing in as others', {
    is_staff: true,
    job_title: 'Support engineer',
  })
  join('limited', 'Iker', 'Ochoa', 'Has no regular access', { manager_id, has_regular_access: false })
  const brazilian = join(
    'brazilian',
    'Beatriz',
    'Cavalcanti',
    'Reads Brazilian Portuguese and belongs to two companies',
    {
      manager_id,
      locale: 'pt-br',
    },
  )
  employ(brazilian.user, 'Beatriz', 'Cavalcanti', {
    company_id: studio.id,
    locale: 'pt-br',
    job_title: 'Diretora',
  })

  return { users, accesses, employees, personas }
})
