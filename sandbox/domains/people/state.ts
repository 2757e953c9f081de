/*
 * Fills a platform with its people: users who sign in, an access for each company they belong to,
 * and an employee record for each access. Most come through join, which adds the user, lists them
 * as a persona and hands them to employ; the rosters call addUser and employ themselves. Pictures,
 * dates, numbers and some workplaces follow from how many accesses exist already, so the order of
 * the calls decides what each person looks like. New people therefore belong after the present
 * ones, and a manager has to exist before those who report to them.
 */
import { day, localNow } from '../../core/dates'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { POLICIES, WORKPLACE_QR_CODE } from '../attendance/settings'
import { company } from '../company/state'
import { storeFile, storeText } from '../files/state'
import { drawAvatar } from './avatar'
import { CLOCKING_PEOPLE } from './clockingPeople'
import { CONTRACT_PEOPLE } from './contractPeople'
import { drawPhoto } from './drawPhoto'
import { type EmployedPerson, PERSONAL_PEOPLE } from './personalPeople'
import { fullName, type Access, type Employee, type Persona, type User } from './records'
import { BAKERY, MENS_NAMES, readRoster, STUDIO } from './roster'
import { TIMEOFF_PEOPLE } from './timeoffPeople'

/**
 * Stands both on the users and in the list of personas. A login that overrode the password in
 * addUser would make that list wrong.
 */
const PASSWORD = 'quorvelle'

/**
 * What employ accepts: names and a job are required, and anything else replaces a default. The
 * team is given by its name, which employ turns into an id within the company.
 */
type Employment = { first_name: string; last_name: string; job_title: string; team?: string } & Partial<
  Pick<Access, 'role' | 'locale' | 'is_staff' | 'nps_due'> & Omit<Employee, 'job_title'>
>

/** A Spanish identity number ends with the letter that checks it. */
const withLetter = (digits: number) => `${digits}${'TRWAGMYFPDXBNJZSQVHLCKE'.charAt(digits % 23)}`

/** A Spanish number of social security ends with what is left of it by 97. */
const withCheckDigits = (digits: number) => `${digits}${String(digits % 97).padStart(2, '0')}`

export const people = defineState(platform => {
  const { bakery, studio, confectionery, madrid, laPalma, legalEntities, locations, teams } =
    company(platform)
  const users = new Table<User>(201)
  const accesses = new Table<Access>(1001)
  const employees = new Table<Employee>(4001)
  const personas: Persona[] = []
  // Taken once, so that all the dates below are counted from the same day.
  const today = localNow(platform)

  // The login is spread last, so that a persona's flags replace the plain defaults.
  const addUser = (email: string, login: Partial<User> = {}) =>
    users.add({
      email,
      password: PASSWORD,
      has_second_factor: false,
      password_expired: false,
      has_stand_in: false,
      ...login,
    })

  // Adds the access first, because the employee refers to it by id. May be called again with the
  // same user for another company, which gives that user a second access and employee under the
  // same email. The names and the team are taken out of what is given, so that they don't end up
  // on the employee record.
  const employ = (user: User, { first_name, last_name, team, ...given }: Employment) => {
    const company_id = given.company_id ?? bakery.id
    // Decides between the Spanish and the Brazilian defaults for address, phone and identity
    // number. Any company but the bakery gets the Brazilian ones.
    const isAtHome = company_id === bakery.id
    // Spreads birthdays, anniversaries and the like over the people, always in the same way.
    const number = accesses.all.length + 1
    // Only the first word is looked up, so "João Guilherme" is found as "João". A name that isn't
    // in the set counts as a woman's, which affects both the avatar and the gender.
    const isMan = MENS_NAMES.has(first_name.split(' ')[0] ?? '')
    // The number was read before this call adds the access, so the first person is 1. It counts
    // across all companies. Numbers 7, 14, 21 and so on get no picture, which leaves some people
    // for whom the app has to do without one.
    const access = accesses.add({
      first_name,
      last_name,
      company_id,
      user_id: user.id,
      role: given.role ?? 'member',
      locale: given.locale ?? 'en',
      is_staff: given.is_staff ?? false,
      time_format: 24,
      avatar_file_id:
        number % 7 === 0
          ? null
          : storeText(platform, `${number}.svg`, 'image/svg+xml', drawAvatar(number, isMan)).id,
      nps_due: given.nps_due ?? false,
      nps_attempt: 0,
    })
    // Yields one team at most. Without a team name it is the first team of the company; with a
    // name that the company doesn't have, the list stays empty.
    const team_ids = teams
      .filter(candidate => candidate.company_id === company_id && (!team || candidate.name === team))
      .slice(0, 1)
      .map(({ id }) => id)
    // Used for companies other than the bakery, which take their first location. In the bakery,
    // numbers 8, 17, 26 and so on work at laPalma and the rest at madrid, unless a location is
    // given.
    const place = locations.filter(location => location.company_id === company_id)
    // What is given is spread last and wins over the defaults; the job title comes from there
    // alone. Number 3 was hired exactly three years ago (3 × 11 - 33 = 0 days), and number 5 turns
    // 57 today (22 + 35 years, 30 - 30 days). Nobody begins in the future by default: the years
    // are 0 first at number 8, where the days are already 55. Number 1 gets the identifier
    // 10001357Z, as 10001357 leaves 14 by 23, and the social security number 281000000117.
    return employees.add({
      access_id: access.id,
      company_id,
      legal_entity_id: legalEntities.find(entity => entity.company_id === company_id)?.id ?? 0,
      location_id: (isAtHome ? (number % 9 === 8 ? laPalma : madrid) : place[0])?.id ?? 0,
      other_location_ids: [],
      manager_id: null,
      timeoff_manager_id: given.manager_id ?? null,
      team_ids,
      email: user.email,
      preferred_name: null,
      pronouns: null,
      has_regular_access: true,
      attendable: true,
      sees_timesheets: true,
      timeoff_rights: 'ask',
      has_timeoff_policy: true,
      only_reads_documents: false,
      is_from_agency: false,
      reports_expenses: true,
      marks_own_attendance: false,
      changes_about_self: 'personal',
      withheld_from_self: [],
      has_daily_contract: false,
      attendance_employees_policy_id: POLICIES.phone.id,
      hired_on: day(today.minus({ years: number % 8, days: number * 11 - 33 })),
      terminated_on: null,
      birthday_on: day(
        today.minus({ years: 22 + ((number * 7) % 40) }).plus({ days: (number * 6 - 30) % 365 }),
      ),
      gender: isMan ? 'male' : 'female',
      nationality: isAtHome ? 'es' : 'br',
      phone_number: `${isAtHome ? '+34 600' : '+55 81 9'} ${String(100 + number)} ${String(900 - number)}`,
      company_identifier: `HA-${String(number).padStart(3, '0')}`,
      identifier: isAtHome ? withLetter(10000000 + number * 1357) : String(10000000000 + number * 1357),
      identifier_type: isAtHome ? 'dni' : 'cpf',
      social_security_number: isAtHome ? withCheckDigits(2810000000 + number) : null,
      address_line_1: isAtHome ? 'Calle de la Palma 7' : 'Rua da Aurora 325',
      address_line_2: null,
      postal_code: isAtHome ? '28004' : '50050-000',
      city: isAtHome ? 'Madrid' : 'Recife',
      state: isAtHome ? 'Madrid' : 'PE',
      country: isAtHome ? 'es' : 'br',
      contact_name: null,
      contact_number: null,
      bank_number: null,
      bank_number_format: null,
      swift_bic: null,
      disability_percentage_cents: 0,
      irpf: 1500,
      is_eligible_for_payroll: true,
      payment_frequency: 'monthly',
      ...given,
    })
  }

  // The key also becomes the address before the @, so it has to be unique. The user is returned
  // too, because some are employed again in another company further down.
  const join = (key: string, about: string, employment: Employment, login?: Partial<User>) => {
    const user = addUser(`${key}@quorvelle.test`, login)
    personas.push({ key, email: user.email, password: PASSWORD, name: fullName(employment), about })
    return { user, employee: employ(user, employment) }
  }

  // Comes first because the others need this id. Without a manager_id of their own, both the
  // manager and the time-off manager stay null.
  const manager = join(
    'manager',
    'Everything is on; leads the company and approves what the others ask for',
    {
      first_name: 'Marta',
      last_name: 'Quintana',
      job_title: 'Head of operations',
      team: 'Office',
      role: 'admin',
    },
  ).employee
  // Spread into an employment, this sets the manager and, through employ, the one who decides on
  // time off.
  const report = { manager_id: manager.id }
  join('employee', 'A plain employee who clocks in from the phone', {
    first_name: 'Elías',
    last_name: 'Romero',
    job_title: 'Baker',
    pronouns: 'he/him',
    ...report,
  })
  const second = {
    first_name: 'Noa',
    last_name: 'Ferrer',
    job_title: 'Shop assistant',
    team: 'Shop',
    ...report,
  }
  // The last argument goes to the user and not to the employment, so the second factor belongs to
  // the login.
  join('mfa', 'Needs the second factor 123456', second, { has_second_factor: true })
  const expired = { first_name: 'Pau', last_name: 'Soler', job_title: 'Driver', team: 'Drivers', ...report }
  join('expired', 'Has to choose a new password first', expired, { password_expired: true })
  const engineer = {
    first_name: 'Sofía',
    last_name: 'Lindqvist',
    job_title: 'Support engineer',
    is_staff: true,
  }
  const staff = join(
    'staff',
    'Works for the platform, and so in three companies: developer tools, signing in as others',
    { ...engineer, team: 'Office', ...report },
  )
  join('limited', 'Has no regular access yet: sees the welcome space', {
    first_name: 'Iker',
    last_name: 'Ochoa',
    job_title: 'Apprentice',
    has_regular_access: false,
    ...report,
  })
  const brazilian = join('brazilian', 'Reads Brazilian Portuguese and belongs to two companies', {
    first_name: 'Beatriz',
    last_name: 'Cavalcanti',
    job_title: 'Pastry cook',
    locale: 'pt-br',
    ...report,
  })

  // The location has to be given: this is the eighth person, whom employ would otherwise place at
  // laPalma.
  join('position', 'Clocks in with a position, and at the office only inside its area', {
    first_name: 'Teo',
    last_name: 'Marín',
    job_title: 'Driver',
    team: 'Drivers',
    attendance_employees_policy_id: POLICIES.position.id,
    location_id: madrid.id, // where a browser pretends to be unless told otherwise
    ...report,
  })
  join('qr', `Clocks in by scanning a QR code, which reads ${WORKPLACE_QR_CODE}`, {
    first_name: 'Vera',
    last_name: 'Lozano',
    job_title: 'Baker',
    attendance_employees_policy_id: POLICIES.qr.id,
    ...report,
  })
  join(
    'requests',
    'Has changes of the timesheet and overtime approved first; gives desks back, but books none',
    {
      first_name: 'Hugo',
      last_name: 'Beltrán',
      job_title: 'Shop assistant',
      team: 'Shop',
      attendance_employees_policy_id: POLICIES.requests.id,
      other_location_ids: [laPalma.id],
      ...report,
    },
  )

  // The index counts from 0 and the addresses from 1, so index 8 below is person9, Carles. The
  // plan of the full week also names its people by these addresses.
  readRoster(BAKERY).forEach((person, index) => {
    const user = addUser(`person${index + 1}@quorvelle.test`)
    const employee = employ(user, { ...person, ...report })
    // Two have left, one of them only recently, and some begin or have their birthday today.
    if (index === 8) employee.terminated_on = day(today.minus({ days: 90 }))
    // These changes are made on the record that employ returned, after its defaults, and so
    // replace the dates worked out from the number.
    if (index === 31) employee.terminated_on = day(today.minus({ days: 2 }))
    if (index === 20 || index === 34) employee.hired_on = day(today)
    // Only years divisible by four have a 29 February.
    if (index === 6 || index === 25) employee.birthday_on = day(today.minus({ years: index === 6 ? 28 : 48 }))
    // One has been here for a year today, and one for longer than anybody has counted.
    if (index === 12) employee.hired_on = day(today.minus({ years: 1 }))
    if (index === 17) employee.hired_on = day(today.minus({ years: 6 }))
  })

  // The bakers have a head baker between them and the company's manager.
  const headBaker = employees.find(({ job_title }) => job_title === 'Head baker')
  // Has to run after the roster and before the later personas, who thereby keep the manager they
  // are given.
  for (const employee of employees.all) {
    // The address tells the roster from the personas above: Elías bakes too, but his address
    // starts with "employee", so he goes on reporting to Marta.
    const worksBelow = employee.email.startsWith('person') && employee.team_ids[0] === headBaker?.team_ids[0]
    // Only manager_id changes. The time-off manager stays the one that employ set, the company's
    // manager.
    if (headBaker && worksBelow && employee !== headBaker) employee.manager_id = headBaker.id
  }
  if (headBaker) {
    // Added by hand, since the roster doesn't go through join. The key fits the address only while
    // the head baker is the twelfth line.
    personas.push({
      key: 'person12',
      email: headBaker.email,
      password: PASSWORD,
      name: fullName(accesses.get(headBaker.access_id) ?? { first_name: '', last_name: '' }),
      about: 'Leads the bakers: puts their contracts right, but isn’t told their pay and hours',
    })
  }

  // The same user as the persona "brazilian", now with an access in the studio. Has to come before
  // the studio's people, who report to this employee.
  const director = employ(brazilian.user, {
    first_name: 'Beatriz',
    last_name: 'Cavalcanti',
    job_title: 'Diretora',
    locale: 'pt-br',
    role: 'admin',
    company_id: studio.id,
  })
  readRoster(STUDIO).forEach((person, index) => {
    const user = addUser(`pessoa${index + 1}@quorvelle.test`)
    // Overrides the English default for the locale. The director also becomes their time-off
    // manager.
    employ(user, { ...person, locale: 'pt-br', company_id: studio.id, manager_id: director.id })
  })

  // Last, so that whoever was there before keeps their ids.
  for (const { key, about, policy, ...person } of CLOCKING_PEOPLE) {
    // The job, team and location can be replaced by the person's own; the fields after the spread
    // can't. The policy is taken out beforehand because it is a key into POLICIES and not a field
    // of the employee.
    join(key, about, {
      job_title: 'Office assistant',
      team: 'Office',
      location_id: madrid.id,
      ...person,
      other_location_ids: key === 'workplaces' ? [laPalma.id] : [],
      attendance_employees_policy_id: POLICIES[policy].id,
      ...report,
    })
  }

  const newcomer = join(
    'newcomer',
    'Began last week: half an onboarding, and a day full of shifts, trainings and tasks',
    {
      first_name: 'Paula',
      last_name: 'Ibáñez',
      job_title: 'Shop assistant',
      team: 'Shop',
      location_id: madrid.id,
      hired_on: day(today.minus({ days: 7 })),
      ...report,
    },
  ).employee
  // No team is named, so employ takes the studio's first one, and the place is the studio's first
  // location.
  join('pioneer', 'Works for a company that has planned and told nothing yet', {
    first_name: 'Davi',
    last_name: 'Moreira',
    job_title: 'Animator',
    company_id: studio.id,
    attendable: false,
    manager_id: director.id,
  })

  for (const { key, about, leftYearsAgo, ...person } of TIMEOFF_PEOPLE) {
    // With leftYearsAgo 1 the last day lies a year and 20 days back, well after the start four
    // years and five months ago. Without it, terminated_on is null and the person still works
    // here.
    join(key, about, {
      job_title: 'Office assistant',
      team: 'Office',
      location_id: madrid.id,
      hired_on: day(today.minus({ years: 4, months: 5 })), // long enough ago for a second policy
      terminated_on: leftYearsAgo ? day(today.minus({ years: leftYearsAgo, days: 20 })) : null,
      ...person,
      ...report,
    })
  }

  join('tasks', 'Has a task of every kind, in every state of being due or done', {
    first_name: 'Rut',
    last_name: 'Salcedo',
    job_title: 'Shop assistant',
    team: 'Shop',
    location_id: madrid.id,
    ...report,
  })

  const welcomed = join('welcomed', 'Has no regular access yet, and has finished the onboarding', {
    first_name: 'Nerea',
    last_name: 'Arrieta',
    job_title: 'Apprentice',
    has_regular_access: false,
    ...report,
  }).employee

  join('papers', 'Has a document in every state of signing, and a full folder with long names', {
    first_name: 'Ulises',
    last_name: 'Bravo',
    job_title: 'Baker',
    ...report,
  })
  join(
    'onlooker',
    'May read documents and see booked desks, but not add, change or delete any; may not add expenses either',
    {
      first_name: 'Zaida',
      last_name: 'Campos',
      job_title: 'Shop assistant',
      team: 'Shop',
      only_reads_documents: true,
      reports_expenses: false,
      ...report,
    },
  )

  // Shared by two lists of people. Somebody without employedIn is employed by the Spanish entity;
  // the name is taken out here because the employee stores the entity's id instead.
  const joinEmployer = ({ key, about, employedIn = 'es', ...person }: EmployedPerson) => {
    // Both conditions are needed, as the list holds the entities of several companies. If none
    // fits, the id becomes 0 below, as in employ.
    const employer = legalEntities.find(
      ({ company_id, country }) => company_id === bakery.id && country === employedIn,
    )
    join(key, about, {
      job_title: 'Shop assistant',
      team: 'Shop',
      location_id: madrid.id,
      legal_entity_id: employer?.id ?? 0,
      ...person,
      ...report,
    })
  }
  PERSONAL_PEOPLE.forEach(joinEmployer)

  join('spender', 'Has spent money in many ways: expenses and groups in every status, over several months', {
    first_name: 'Yago',
    last_name: 'Valcárcel',
    job_title: 'Buyer',
    team: 'Office',
    hired_on: day(today.minus({ years: 3, months: 2 })),
    ...report,
  })

  join('cardholder', 'Carries company cards of every kind, some of them used up', {
    first_name: 'Maximiliane Konstanze',
    last_name: 'von Hohenlohe-Schillingsfürst',
    job_title: 'Buyer',
    team: 'Office',
    ...report,
  })

  // Kept apart from the other list of this kind, since moving it up would change the numbers and
  // ids of the two personas between them.
  CONTRACT_PEOPLE.forEach(joinEmployer)

  join('respondent', 'Is asked for an opinion in every way: also anonymously, and about a colleague', {
    first_name: 'Gaspar',
    last_name: 'Villanueva',
    job_title: 'Shop assistant',
    team: 'Shop',
    ...report,
  })

  join('learner', 'Takes trainings in every state, and says for themselves which sessions they attended', {
    first_name: 'Inés',
    last_name: 'Aldana',
    job_title: 'Baker',
    marks_own_attendance: true,
    ...report,
  })

  // The report is left out on purpose of having no manager. The empty team list and the location 0
  // replace what employ would have chosen for a person without a team or place.
  const { employee: outsider } = join(
    'outsider',
    'Sent by an agency: has no manager, team, workplace, number or photo, and sees little of colleagues',
    {
      first_name: 'Guadalupe Maravillas',
      last_name: 'Fernández de Córdoba y Álvarez de Toledo',
      job_title: 'Quality inspector',
      team_ids: [],
      location_id: 0,
      phone_number: null,
      is_from_agency: true,
    },
  )
  // The picture belongs to the access and can't be given through an employment, so it is taken
  // away afterwards.
  const outsidersAccess = accesses.get(outsider.access_id)
  if (outsidersAccess) outsidersAccess.avatar_file_id = null

  /** Makes the company as large as the largest ones that use the app. */
  const hireUntil = (size: number) => {
    const roster = readRoster(BAKERY)
    // Counts the bakery's employees only, including those who have left. If there are enough
    // already, nothing is added.
    const count = () => employees.filter(({ company_id }) => company_id === bakery.id).length
    for (let index = 0; count() < size; index += 1) {
      // Pairs a first name with the last name from another line: index 0 gives Ai
      // Okonkwo-Fernández, index 1 Adaeze Ní Dhomhnaill. With the 42 lines of the roster nobody
      // gets their own last name back, and the pairs repeat after 42 people, while the addresses
      // go on counting.
      const [one, other] = [roster[index % roster.length], roster[(index * 5 + 1) % roster.length]]
      if (!one || !other) continue
      const user = addUser(`more${index}@quorvelle.test`)
      const { access_id } = employ(user, { ...one, last_name: other.last_name, ...report })
      const access = accesses.get(access_id)
      // Replaces the drawn avatar with a photo. Those whom employ left without a picture stay
      // without one.
      if (access?.avatar_file_id) {
        const photo = { filename: `${access_id}.png`, contentType: 'image/png', bytes: drawPhoto(index) }
        access.avatar_file_id = storeFile(platform, photo).id
      }
    }
  }

  join('polled', 'Is asked for an opinion of the product; reads German', {
    first_name: 'Annegret',
    last_name: 'Schwarzenberger',
    job_title: 'Shop assistant',
    team: 'Shop',
    locale: 'de',
    nps_due: true,
    ...report,
  })

  const absentee = { first_name: 'Bruno', last_name: 'Tejada', job_title: 'Controller' }
  const represented = join(
    'represented',
    'Is away, and an administrator has signed in for them: that keeps their other company out of reach',
    { ...absentee, team: 'Office', ...report },
    { has_stand_in: true },
  )
  employ(represented.user, { ...absentee, company_id: studio.id })
  // These second and third employments come at the very end, so that they shift nobody's number.
  // The same user is staff in each of them.
  for (const { id } of [studio, confectionery]) employ(staff.user, { ...engineer, company_id: id })

  /** One of those who can sign in, by the key under which the list of people names them. */
  const findByKey = (key: string) => {
    // Gives undefined for an unknown key. Somebody in several companies has one email on several
    // employees, and gets the one that find meets first.
    const persona = personas.find(candidate => candidate.key === key)
    return persona && employees.find(({ email }) => email === persona.email)
  }
  // The company grows only when a caller uses hireUntil; nothing above does.
  return { users, accesses, employees, personas, findByKey, hireUntil, newcomer, welcomed }
})
