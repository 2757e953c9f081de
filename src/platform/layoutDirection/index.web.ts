/** A page runs from left to right unless it says otherwise. */
export function keepLeftToRight(): void {}
