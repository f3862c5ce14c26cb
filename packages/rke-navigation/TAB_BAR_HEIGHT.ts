/** The tab bar lies over the tabs' screens: they leave this much room, and the bottom inset, at their end. */
export const TAB_BAR_HEIGHT = 50
