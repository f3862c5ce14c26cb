export const STORIES_HEIGHT = 120

/** Above the cards, and all that is left of the row when there are no stories. */
export const PADDING_TOP = 14

export const SIDE_PADDING = 16

/** The side of a card. */
export const CONTAINER_SIZE = 90

export const CARD_GAP = 8

export const CARD_RADIUS = 20
