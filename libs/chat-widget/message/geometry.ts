export const MESSAGE_PADDING_VERTICAL = 8
export const MESSAGE_PADDING_HORIZONTAL = 12
export const MESSAGE_WITH_REACTIONS_PADDING_BOTTOM = 12
export const MESSAGE_MEDIA_WIDTH = 300
export const MESSAGE_MEDIA_WIDTH_SINGLE = 200

/**
 * The reactions hang this far below their bubble, so the menu and the group's next message keep that much more away. The
 * wider gap between groups takes them, but for two points.
 */
export const REACTIONS_OVERHANG = 10
