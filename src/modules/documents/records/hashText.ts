/**
 * The platform writes small records the way its own language does: {"esignature_id"=>3}. Fails for what JSON has no
 * word for.
 */
export const rubyObjToJS = (text: string): unknown => JSON.parse(text.replaceAll('=>', ':'))

export const jsToRubyObj = (value: unknown): string => JSON.stringify(value).replaceAll('":', '"=>')

/** The same for what is only looked into: a text that can't be read says nothing. */
export function readRubyObj(text: string): Partial<Record<string, unknown>> {
  try {
    return Object(rubyObjToJS(text))
  } catch {
    return {}
  }
}
