export interface LayoutAnimation {
  /**
   * The next change of the layout is animated, in 300 ms with a soft start and end; what comes or goes does so by
   * this property. Call it just before the change.
   */
  animateNext(property: 'opacity' | 'scaleY'): void
}
