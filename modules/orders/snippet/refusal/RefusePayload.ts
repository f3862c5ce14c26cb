/** What a row tells the owner of its list, who shows the snackbar and removes the order for good after it. */
export interface RefusePayload {
  orderId: string
  /** The order was refused through the form with reasons, and can't be brought back. */
  isRefuseWithChoices?: boolean
  /** @unreached */
  refuseReasonIds?: string[]
  /** In place of the owner's own text. @unreached */
  snackbarMessage?: string
  /** Reports that the order stays hidden. */
  logRefuseConfirm(isRefuseWithChoices?: boolean): void
  /** Of a quick refusal only. */
  undoRefuse?(): void
}

/**
 * The board doesn't wait for the server. If the refusal then fails, the row calls what its owner has returned,
 * which drops the owner's timer and snackbar.
 */
// biome-ignore lint/suspicious/noConfusingVoidType: an owner with nothing to take back returns nothing.
export type OnRefuse = (refusal: RefusePayload) => (() => void) | void
