/** Whether animations can run beside the app's own code. */
export const hasNativeDriver = true
