interface ScrollEvent {
  nativeEvent: {contentOffset: {y: number}}
}

/** Makes a scroll handler that asks for the header's shadow while the content is scrolled by more than a point. */
export const createShadowToggleOnScroll =
  (shadowEnabled: boolean | undefined, setShadowEnabled: (shadowEnabled: boolean) => void) =>
  ({nativeEvent}: ScrollEvent) => {
    const isScrolled = nativeEvent.contentOffset.y > 1
    if (isScrolled !== shadowEnabled) setShadowEnabled(isScrolled)
  }
