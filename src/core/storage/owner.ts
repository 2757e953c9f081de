let getOwner: () => number | null | undefined = () => undefined

/** Tells storage who is signed in: reminders and feature flags are kept for each access of the device. */
export function setStorageOwner(getAccessId: () => number | null | undefined): void {
  getOwner = getAccessId
}

export const getStorageOwner = (): number | undefined => getOwner() ?? undefined
