/** An address as it may be logged: queries carry positions, codes and keys. */
export const withoutQuery = (address: string) => address.replace(/[?#].*$/s, '')
