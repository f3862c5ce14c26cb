/** Which app is in front. A push starts this one in the background. An iPhone puts a step between the two. */
module.exports = ({os}, {emit}) => {
  let state = 'background'
  const returns = []

  function change(next) {
    if (next === state) return
    state = next
    emit('appStateDidChange', {app_state: state})
    if (state === 'active') for (const act of returns) act()
  }
  const approach = () => os === 'ios' && change('inactive')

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
    approach,
    hand: {
      leave() {
        approach()
        change('background')
      },
      comeBack: () => change('active'),
    },
  }
}
