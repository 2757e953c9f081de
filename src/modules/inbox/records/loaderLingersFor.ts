/** Both lists come up at once, not row by row. */
export const LOADER_LINGERS_FOR = 1000
