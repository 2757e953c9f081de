function pairs(name: string, value: unknown): string[] {
  if (value === null || value === undefined) return []
  if (Array.isArray(value)) return value.flatMap(item => pairs(`${name}[]`, item))
  if (typeof value === 'object') {
    return Object.entries(value).flatMap(([field, inner]) =>
      pairs(`${name}[${encodeURIComponent(field)}]`, inner),
    )
  }
  return [`${name}=${encodeURIComponent(String(value))}`]
}

/**
 * "?" and the query as the platform reads it: a list as repeated `ids[]=1`, an object as `filters[channel]=push`,
 * empty fields left out; the empty text when nothing is left.
 */
export function queryText(query: object = {}): string {
  const text = Object.entries(query)
    .flatMap(([name, value]) => pairs(encodeURIComponent(name), value))
    .join('&')
  return text && `?${text}`
}
