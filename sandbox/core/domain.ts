import type { Access, Employee, User } from '../domains/people/records'
import type { Company } from '../domains/company/records'
import type { Fields } from './fields'
import type { Platform } from './platform'

/** Who is asking. */
export interface Me {
  user: User
  access: Access
  employee: Employee
  company: Company
}

export interface Session {
  /** In which company, and as whom. Choosing another company changes it. */
  accessId: number
  isStaffBecome?: boolean
}

/** One call to the platform, as every handler gets it. */
export interface OpenCall {
  platform: Platform
  method: string
  path: string
  /** The parts of the path that the route names with a colon. */
  params: Fields
  query: Fields
  body: Fields
  headers: Record<string, string | string[] | undefined>
  /** Where the caller reached this sandbox, for answers that hold full addresses. */
  origin: string
  /** What the caller showed, also when that session has ended. */
  sessionToken?: string
}

export interface Call extends OpenCall {
  session: Session
  me: Me
}

/** Returns the body of a 200, or an `Answer`; throws a refusal. */
export type Handler = (call: Call) => unknown
export type OpenHandler = { open: (call: OpenCall) => unknown }

/** By method and path: `'GET /leaves/:id': call => …`. Behind a session, unless wrapped in `open`. */
export type Routes = Record<
  `${'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE'} /${string}`,
  Handler | OpenHandler
>

/** For the few calls that are answered without a session. */
export const open = (handler: (call: OpenCall) => unknown): OpenHandler => ({ open: handler })

/**
 * A method, because its parameters may then be narrower than written here: a resolver names the arguments that it
 * reads, `(_: unknown, { ids }: { ids?: number[] | null }, call) => …`.
 */
export type Resolver = { resolve(source: unknown, args: object, call: Call): unknown }['resolve']

/** By type and field of the schema. Fields without a resolver are read from the record, `firstName` from `first_name`. */
export type Resolvers = Record<string, Record<string, Resolver>>

/** Whether the caller may do what a policy key names, to the record with this id or to none in particular. */
export type PolicyRule = (call: Call, targetId: number | undefined) => boolean

export interface Domain {
  routes?: Routes
  resolvers?: Resolvers
  /** Pages of the web front end, below `/web`; wrapped in `open`, since a browser comes to them without a session. */
  pages?: Routes
  policies?: Record<string, PolicyRule>
  /** What the platform has learnt since the app was built: `extend enum … { … }`, as the schema would say it. */
  schemaAdditions?: string
  /**
   * State accessors whose seeds reach into other domains, as a question in somebody's inbox does. They are laid out
   * when the platform starts; all others wait until somebody asks for them.
   */
  seedAtStart?: ((from: { platform: Platform }) => unknown)[]
}
