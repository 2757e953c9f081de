import type { Model } from '@/data/rest'

import type { Verb } from './verbs'

/** Where in a record's tree of permissions the answer to each verb stands, as in "leaves.create". */
export type VerbPaths = Partial<Record<Verb, string>>

const step = (branch: unknown, name: string): unknown =>
  typeof branch === 'object' && branch !== null ? Reflect.get(branch, name) : undefined

/** Answers what the signed-in person may do with one record, from the permissions that came with it. */
export abstract class Policy<Record extends Model<object>> {
  protected abstract readonly paths: VerbPaths

  constructor(readonly target: Record) {}

  get permissions(): unknown {
    return step(this.target.toJS(), 'permissions')
  }

  /** A verb that this kind of record knows nothing of is a slip of the caller's. A missing branch is a no. */
  can(verb: Verb): boolean {
    const path = this.paths[verb]
    if (path === undefined) throw new Error(`Unknown verb ${verb} in policy`)
    return Boolean(path.split('.').reduce(step, this.permissions))
  }
}
