/** Which app is in front. A push starts this one without a screen. */
module.exports = (_host, {emit}) => {
  let state = 'background'
  const returns = []

  function change(next) {
    if (next === state) return
    state = next
    emit('appStateDidChange', {app_state: state})
    if (state === 'active') for (const act of returns) act()
  }

  return {
    modules: {
      AppState: {
        getConstants: () => ({initialAppState: state}),
        getCurrentAppState: tell => tell({app_state: state}),
        addListener() {},
        removeListeners() {},
      },
    },
    inFront: {isSo: () => state === 'active', onReturn: act => void returns.push(act)},
    hand: {leave: () => change('background'), comeBack: () => change('active')},
  }
}
