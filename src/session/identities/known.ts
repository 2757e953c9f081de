/** The facts that are there; the services would keep an absent one as a value of its own. */
export function known<Value>(facts: Record<string, Value | null | undefined>): Record<string, Value> {
  const present: Record<string, Value> = {}
  for (const [name, value] of Object.entries(facts)) {
    if (value !== null && value !== undefined) present[name] = value
  }
  return present
}
