import { defaultDataIdFromObject, InMemoryCache } from '@apollo/client'

import { createTypePolicies } from './typePolicies'

export { persist } from './persistence'

/** The app's normalised cache. */
export const setupCache = () =>
  new InMemoryCache({
    /**
     * What an object lacks, Apollo tells by the object's name, or else by a print of all that it holds, and it keeps that
     * text: with each search for people, `employees` was printed with the answers to all those before. So while it reads, an
     * object without an id bears the name of its type. A write, which alone comes with a selection set, must not hear it, or
     * all objects of that type would become one; so would they by `toReference(object, true)`, which is for those with an id.
     */
    dataIdFromObject: (object, context) =>
      defaultDataIdFromObject(object, context) ?? (context.selectionSet ? undefined : object.__typename),
    typePolicies: createTypePolicies(),
    possibleTypes: { MutationError: ['SimpleError', 'StructuredError'] },
  })
