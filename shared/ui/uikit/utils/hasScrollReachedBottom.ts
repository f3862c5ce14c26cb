// No screen reaches this.

interface ScrollPosition {
  contentOffset: {y: number}
  contentSize: {height: number}
  layoutMeasurement: {height: number}
}

export function hasScrollReachedBottom(
  {contentOffset, contentSize, layoutMeasurement}: ScrollPosition,
  threshold = 0,
) {
  'worklet'
  // With 600 visible of 1000 and a threshold of 50, an offset of 350 is the first that counts as
  // the bottom.
  return layoutMeasurement.height + contentOffset.y >= contentSize.height - threshold
}
