/** GraphQL says `addressLine1` where the records say `address_line_1`. */
export const snakeCase = (name: string) => name.replace(/[A-Z]|\d+$/g, part => `_${part.toLowerCase()}`)
