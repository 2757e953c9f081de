/** Pages have no such driver, and complain when they are asked for it. */
export const hasNativeDriver = false
