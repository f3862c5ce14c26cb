/** Around the elements of a step. */
export const PAGE_PADDINGS = {paddingTop: 24, paddingHorizontal: 24, paddingBottom: 24}
export const MODAL_PADDINGS = {paddingTop: 12, paddingHorizontal: 28, paddingBottom: 30}

/** The margins of a view that covers the whole body, paddings included. */
export const fullBleed = ({paddingTop, paddingHorizontal, paddingBottom}: typeof PAGE_PADDINGS) => ({
  flex: 1,
  marginTop: -paddingTop,
  marginHorizontal: -paddingHorizontal,
  marginBottom: -paddingBottom,
})
