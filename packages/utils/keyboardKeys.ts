// No screen reaches this.

export const KEYS = {
  BACKSPACE: 'Backspace',
  TAB: 'Tab',
  ENTER: 'Enter',
  ESCAPE: 'Escape',
  SPACE: ' ',
  ARROW_LEFT: 'ArrowLeft',
  ARROW_RIGHT: 'ArrowRight',
  ARROW_UP: 'ArrowUp',
  ARROW_DOWN: 'ArrowDown',
  DELETE: 'Delete',
  NUMBER: {0: '0', 1: '1', 2: '2', 3: '3', 4: '4', 5: '5', 6: '6', 7: '7', 8: '8', 9: '9'},
} as const

/**
 * Numeric codes, where `KEYS` holds names. The digits are given by their two ends: 48 to 57 is an
 * unbroken run, so the code of a digit is 48 plus the digit, and 53 stands for 5.
 */
export const KEYCODES = {
  BACKSPACE: 8,
  TAB: 9,
  ENTER: 13,
  ESC: 27,
  SPACE: 32,
  LEFT_ARROW: 37,
  UP_ARROW: 38,
  RIGHT_ARROW: 39,
  DOWN_ARROW: 40,
  DELETE: 46,
  NUMBER_ZERO: 48,
  NUMBER_NINE: 57,
} as const
