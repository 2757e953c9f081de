import { ApolloLink, type FetchResult } from '@apollo/client'
import { Kind, OperationTypeNode } from 'graphql'
import { Observable, type Subscription } from 'rxjs'

import { mayHaveArrived, MOST_REPEATS, noteChange, startQuestion } from '@/data/http'

/** Changes that are sent by REST, by where their paths begin, and the namespaces whose answers show them. */
const shownInNamespaces = {
  '/approvals': ['notifications'],
  '/leaves': ['timeoff', 'calendar'],
  '/posts': ['posts'],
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
const sendChange = (operation: ApolloLink.Operation, forward: ApolloLink.ForwardFunction) =>
  new Observable<FetchResult>(observer => {
    const note = () => namespacesOf(operation).forEach(noteChange)
    return forward(operation).subscribe({
      next: answer => {
        note()
        observer.next(answer)
      },
      error: (failure: unknown) => {
        if (mayHaveArrived(failure)) note()
        observer.error(failure)
      },
      complete: () => observer.complete(),
    })
  })

/** Asks again when a change has overtaken the question. */
const askCurrent = (operation: ApolloLink.Operation, forward: ApolloLink.ForwardFunction) =>
  new Observable<FetchResult>(observer => {
    const isAbout = isShownIn(namespacesOf(operation))
    let subscription: Subscription | undefined
    let endQuestion = () => false

    const ask = (repeats: number) => {
      let isAskedAgain = false
      endQuestion = startQuestion(isAbout)
      const end = () => {
        const isOvertaken = endQuestion()
        endQuestion = () => false
        return isOvertaken
      }
      subscription = forward(operation).subscribe({
        next: answer => {
          isAskedAgain = end() && repeats < MOST_REPEATS
          if (!isAskedAgain) observer.next(answer)
        },
        error: (failure: unknown) => {
          end()
          observer.error(failure)
        },
        complete: () => (isAskedAgain ? ask(repeats + 1) : observer.complete()),
      })
    }
    ask(0)
    return () => {
      endQuestion()
      subscription?.unsubscribe()
    }
  })

/** Nobody gets an answer that a change has overtaken on its way: it would take the new record away again. */
export const createCurrentStep = () =>
  new ApolloLink((operation, forward) =>
    operation.operationType === OperationTypeNode.MUTATION
      ? sendChange(operation, forward)
      : askCurrent(operation, forward),
  )
