interface TapPosition {
  locationX: number
  locationY: number
  pageX: number
  pageY: number
}

/** The page ("crop"), and the picture in it at scale 1. */
export interface ZoomFrame {
  cropWidth: number
  cropHeight: number
  imageWidth: number
  imageHeight: number
}

/** The callbacks run on the UI thread and must be worklets, but for the last two. */
export interface ZoomOptions extends ZoomFrame {
  /** A page that stops being active drops its zoom. */
  isActive: boolean
  enableImageZoom?: boolean
  maxScale?: number
  onClick: () => void
  onZoom?: () => void
  /** How far a horizontal swipe has gone beyond the picture's edge. */
  onPanMove?: (offset: number) => void
  onPanEnd?: (velocity: number, scale: number) => void
  onSwipeDown?: (progress: number) => void
  /** A swipe down has gone far enough to close the viewer. */
  onSwipeDownEnd?: () => void
  onDoubleClick?: (position: TapPosition) => void
}
