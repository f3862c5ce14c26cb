const [POSITIVE, NEGATIVE, NEUTRAL] = [-1, -2, -3]

/**
 * The system's dialogs. Android has room for one: the next removes it, and of those asked for while another app is in
 * front it keeps only the last. An iPhone lays them over each other.
 */
module.exports = (_host, {clock, inFront}) => {
  const {soon} = clock
  let shown = []
  let pending

  function showOnAndroid(dialog) {
    for (const {dismiss} of shown) dismiss()
    shown = []
    if (inFront.isSo()) shown = [dialog]
    else pending = dialog
  }
  inFront.onReturn(() => {
    if (!pending) return
    const dialog = pending
    pending = undefined
    showOnAndroid(dialog)
  })

  return {
    modules: {
      DialogManagerAndroid: {
        getConstants: () => ({
          buttonClicked: 'buttonClicked',
          dismissed: 'dismissed',
          buttonPositive: POSITIVE,
          buttonNegative: NEGATIVE,
          buttonNeutral: NEUTRAL,
        }),
        showAlert({title, message, buttonPositive, buttonNegative, buttonNeutral}, _onError, answer) {
          const keys = {[buttonPositive]: POSITIVE, [buttonNegative]: NEGATIVE, [buttonNeutral]: NEUTRAL}
          delete keys.undefined
          showOnAndroid({
            title,
            message,
            buttons: Object.keys(keys),
            press: text => soon(() => answer('buttonClicked', keys[text])),
            dismiss: () => soon(() => answer('dismissed')),
          })
        },
      },
      AlertManager: {
        alertWithArgs({title, message, buttons}, answer) {
          const ids = Object.assign(
            {},
            ...buttons.flatMap(Object.entries).map(([id, text]) => ({[text]: id})),
          )
          shown.push({
            title,
            message,
            buttons: Object.keys(ids),
            press: text => soon(() => answer(ids[text])),
          })
        },
      },
    },
    hand: {
      shown: () => shown.map(({title, message, buttons}) => ({title, message, buttons})),
      /** Presses a button of the dialog in front. */
      press(text) {
        const dialog = shown.pop()
        if (!dialog?.buttons.includes(text)) throw new Error(`No dialog offers "${text}"`)
        dialog.press(text)
      },
    },
  }
}
