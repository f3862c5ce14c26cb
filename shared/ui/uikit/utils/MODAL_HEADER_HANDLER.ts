/** The indicator of a sheet's handle. */
export const MODAL_HEADER_HANDLER = {HEIGHT: 5, WIDTH: 41, BORDER_RADIUS: 32, TOP_ALIGN: 10}

/** The space above a sheet's content that leaves the indicator free. */
export const SAFE_TOP_FOR_UNSAFE_HEADER = 2 * MODAL_HEADER_HANDLER.TOP_ALIGN + MODAL_HEADER_HANDLER.HEIGHT
