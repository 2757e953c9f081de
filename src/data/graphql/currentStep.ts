import { ApolloLink } from '@apollo/client'
import { Kind, OperationTypeNode } from 'graphql'
import { defer, finalize, mergeMap, type Observable, of, tap } from 'rxjs'

import { mayHaveArrived, MOST_REPEATS, noteChange, startChange, startQuestion } from '@/data/http'

/** Changes that are sent by REST, by where their paths begin, and the namespaces whose answers show them. */
const shownInNamespaces = {
  '/approvals': ['notifications'],
  '/documents': ['notifications', 'esignature'],
  '/leaves': ['timeoff', 'calendar'],
  '/performance_reviews': ['notifications'],
  '/posts': ['posts'],
  '/surveys': ['notifications'],
}

/** "spaceControlMutations" changes "spaceControl". */
const toNamespace = (field: string) => field.replace(/Mutations$/, '')

function namespacesOf({ query }: ApolloLink.Operation): string[] {
  const operation = query.definitions.find(({ kind }) => kind === Kind.OPERATION_DEFINITION)
  const fields = operation?.kind === Kind.OPERATION_DEFINITION ? operation.selectionSet.selections : []
  return fields.flatMap(field => (field.kind === Kind.FIELD ? toNamespace(field.name.value) : []))
}

/** Whether a change, by its namespace or its path, shows in one of these namespaces. */
const isShownIn = (namespaces: string[]) => (change: string) =>
  namespaces.includes(change) ||
  Object.entries(shownInNamespaces).some(
    ([path, shown]) => `${change}/`.startsWith(`${path}/`) && shown.some(name => namespaces.includes(name)),
  )

/** Tells of a change once it has ended. */
function sendChange(operation: ApolloLink.Operation, forward: ApolloLink.ForwardFunction) {
  const note = () => namespacesOf(operation).forEach(noteChange)
  const isMissed = !operation.getContext().fetchOptions?.isQuestion
  const end = isMissed ? startChange() : () => {}
  return forward(operation).pipe(
    tap({
      next: note,
      error(failure) {
        end(false, failure)
        if (mayHaveArrived(failure)) note()
      },
    }),
    finalize(() => end(true)),
  )
}

/** Asks again when a change has overtaken the question. */
function askCurrent(operation: ApolloLink.Operation, forward: ApolloLink.ForwardFunction) {
  const isAbout = isShownIn(namespacesOf(operation))
  const ask = (repeats: number): Observable<ApolloLink.Result> =>
    defer(() => {
      const endQuestion = startQuestion(isAbout)
      return forward(operation).pipe(
        mergeMap(answer => (endQuestion() && repeats < MOST_REPEATS ? ask(repeats + 1) : of(answer))),
        finalize(endQuestion),
      )
    })
  return ask(0)
}

/** Nobody gets an answer that a change has overtaken on its way: it would take the new record away again. */
export const createCurrentStep = () =>
  new ApolloLink((operation, forward) =>
    operation.operationType === OperationTypeNode.MUTATION
      ? sendChange(operation, forward)
      : askCurrent(operation, forward),
  )
