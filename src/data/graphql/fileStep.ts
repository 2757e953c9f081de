import { ApolloLink } from '@apollo/client'
import { from, mergeMap } from 'rxjs'

import { isFile } from '@/data/http'
import { toUploadable } from '@/platform/files'

/** A variable holds one file or a list of them, as the pickers hand them over. */
const toSendable = (value: unknown): unknown =>
  Array.isArray(value) ? Promise.all(value.map(toSendable)) : isFile(value) ? toUploadable(value) : value

async function withSendableFiles(variables: Record<string, unknown>) {
  const entries = Object.entries(variables).map(async ([name, value]) => [name, await toSendable(value)])
  return Object.fromEntries(await Promise.all(entries))
}

/** Turns the files among the variables into what a request can carry. */
export const createFileStep = () =>
  new ApolloLink((operation, forward) => {
    const holdsFile = Object.values(operation.variables).flat().some(isFile)
    if (!holdsFile) return forward(operation)
    return from(withSendableFiles(operation.variables)).pipe(
      mergeMap(variables => {
        operation.variables = variables
        return forward(operation)
      }),
    )
  })
