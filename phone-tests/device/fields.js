const KEYBOARD = {screenX: 0, screenY: 615, width: 412, height: 300}
/** The keyboard library counts the system's bar in. */
const BAR = 48
const NO_KEYBOARD = {...KEYBOARD, screenY: 915, height: 0}

/**
 * The text fields and the keyboard. On Android the back gesture hides the keyboard and leaves the focus where it is:
 * then only a tap on the field itself, or the command "focus", brings the keyboard back.
 */
module.exports = ({os}, {emit}) => {
  let focused
  let isUp = false

  function slide(next) {
    if (next === isUp) return
    isUp = next
    const move = {
      endCoordinates: isUp ? KEYBOARD : NO_KEYBOARD,
      duration: os === 'ios' ? 250 : 0,
      easing: 'keyboard',
    }
    const names = isUp ? ['keyboardWillShow', 'keyboardDidShow'] : ['keyboardWillHide', 'keyboardDidHide']
    for (const name of names) {
      if (os === 'ios' || name.includes('Did')) emit(name, move)
      emit(`KeyboardController::${name}`, {height: isUp ? KEYBOARD.height + BAR : 0, duration: 250})
    }
  }

  function focus(field) {
    if (focused?.tag !== field.tag) {
      focused?.tell('topBlur')
      focused = field
      field.tell('topFocus')
    }
    slide(true)
  }

  function blur(field) {
    if (focused?.tag !== field.tag) return
    focused = undefined
    field.tell('topBlur')
    slide(false)
  }

  /**
   * What a field makes of an edit. One with a `maxLength` takes as much as there is room for. A longer text of the script's
   * own is broken off by Android, and an iPhone refuses whatever leaves it too long, even a deletion.
   */
  function edit({text, maxLength}, edited) {
    if (maxLength == null) return edited
    const held = os === 'android' ? (text ?? '').slice(0, maxLength) : (text ?? '')
    const shorter = Math.min(held.length, edited.length)
    let start = 0
    while (start < shorter && held[start] === edited[start]) start += 1
    let end = 0
    while (end < shorter - start && held.at(-1 - end) === edited.at(-1 - end)) end += 1
    const room = Math.max(maxLength - start - end, 0)
    if (os === 'ios' && room === 0) return held
    const rest = edited.length - end
    return edited.slice(0, Math.min(start + room, rest)) + edited.slice(rest)
  }

  return {
    edit,
    /** What the script, or a finger on the field, does to it. */
    focus,
    blur,
    modules: {
      KeyboardController: {
        getConstants: () => ({}),
        viewPositionInWindow: async () => ({x: 0, y: 0, width: 1, height: 1}),
        setFocusTo: direction => void (direction === 'current' && focused && focus(focused)),
        setInputMode() {},
        setDefaultMode() {},
        preload() {},
        dismiss() {},
        addListener() {},
        removeListeners() {},
      },
    },
    hand: {
      isUp: () => isUp,
      /** As the back gesture does. */
      hide: () => slide(false),
    },
  }
}
