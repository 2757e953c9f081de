/** Of the bar with the tabs, without the device's own bar below it. */
export const TAB_BAR_HEIGHT = 50
