/** The attribute by which records of a class are known: "id", unless the class names another. */
export function primaryKeyOf(modelClass: object): string {
  const named: unknown = Reflect.get(modelClass, 'primaryKey')
  return typeof named === 'string' ? named : 'id'
}
