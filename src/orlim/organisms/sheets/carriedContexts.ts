import { type Context, createElement, type ReactElement, use, useState } from 'react'

import {
  NavigationContainerRefContext,
  NavigationContext,
  NavigationRouteContext,
} from '@/core/navigation/routerInternals'

type Carry = () => (element: ReactElement) => ReactElement

const carriers: Carry[] = []

/**
 * A sheet is drawn high above the screen that opens it, out of reach of the contexts that the screen stands in.
 * Those named here reach its content all the same.
 */
export function carryIntoSheets<Value>(context: Context<Value>) {
  carriers.push(function useCarrier() {
    const value = use(context)
    return element => createElement(context.Provider, { value }, element)
  })
  return context
}

carryIntoSheets(NavigationContainerRefContext)
carryIntoSheets(NavigationContext)
carryIntoSheets(NavigationRouteContext)

/** Puts an element into the contexts that hold here. */
export function useCarriedContexts() {
  // The list of the first render stays: one context more around a sheet would build its content anew.
  const [known] = useState(() => [...carriers])
  const wrappers = known.map(carry => carry())
  return (element: ReactElement) => wrappers.reduce((inner, wrap) => wrap(inner), element)
}
