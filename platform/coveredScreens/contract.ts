/** What becomes of a screen while another one lies over it in a stack. */
export interface CoveredScreens {
  /** Whether it can be taken out of the drawing and still keep its sizes, and its lists their places. */
  canBeDetached: boolean
}
