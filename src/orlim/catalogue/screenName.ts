/** The screen header never takes a screen of this name for the first of its stack. */
export const CATALOGUE_SCREEN_NAME = 'CatalogueScreen'
