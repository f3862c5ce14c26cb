/**
 * Masks: "[0]" is a digit, "[9]" a digit that may be missing, and a pair of brackets may hold several of them; every
 * other character stands for itself: "+[0] [000] [000] [00] [00]".
 */
export interface TextMask {
  /** The text is completed: the fixed characters up to the next digit follow at once. */
  mask(mask: string, text: string): string
  /** The digits that fill the mask. */
  unmask(mask: string, text: string): string
  /**
   * For a field that formats while somebody types. Give what comes back each text that the field reports, with the
   * one shown before, and show its answer; the caret then stays where the specialist was typing.
   */
  attach(field: MaskedField, mask: string, options?: MaskOptions): (typed: string, before: string) => string
}

export interface MaskOptions {
  /** Whether typing is completed, as above. On unless it is turned off. */
  autocomplete?: boolean
}

/** The toolkit's text field: on phones it has the one operation, in a browser the other. */
export interface MaskedField {
  setSelection?(start: number, end: number): void
  setSelectionRange?(start: number, end: number): void
}
