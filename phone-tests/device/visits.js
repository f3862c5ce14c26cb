const CAMERA = {android: 'android.permission.CAMERA', ios: 'ios.permission.CAMERA'}

/**
 * What opens over the app until the specialist is done with it. On Android that is another app, on an iPhone a window.
 * The gallery and the camera answer before their window slides away, the share sheet after.
 */
module.exports = ({os}, {windows, appState, permissions}) => {
  let current

  function visit(name, details, isPicker = false) {
    return new Promise(answer => {
      current = {name, details, isPicker, answer, window: {name}}
      if (os === 'android') appState.leave()
      else windows.open(current.window, windows.inFront(), true)
    })
  }

  const pick = async (name, options) =>
    // Android gives no second one while the first is open.
    os === 'android' && current ? {canceled: true, assets: null} : visit(name, options, true)

  return {
    modules: {
      ShareModule: {
        async share(content) {
          void visit('the share sheet', content)
          return {action: 'sharedAction'}
        },
      },
      ActionSheetManager: {
        showShareActionSheetWithOptions(content, _fail, tell) {
          void visit('the share sheet', content).then((target = null) => tell(target !== null, target))
        },
      },
    },
    expoModules: {
      ExponentImagePicker: {
        launchImageLibraryAsync: options => pick('the gallery', options),
        async launchCameraAsync(options) {
          if (!permissions.isGranted(CAMERA[os])) throw new Error('The camera may not be used')
          return pick('the camera', options)
        },
        getPendingResultAsync: async () => null,
      },
      ExpoSharing: {shareAsync: uri => visit('the share sheet', {uri})},
      ExpoIntentLauncher: {
        async startActivity(action, details) {
          if (current) throw new Error('Another activity was started already')
          return visit('a viewer', {action, ...details})
        },
      },
    },
    hand: {
      /** What the specialist sees over the app, if it is this. */
      at: name => (current?.name === name && !current.window.isMoving ? current.details : undefined),
      /** The specialist is done with it. */
      comeBack(result) {
        const {window, isPicker, answer} = current
        current = undefined
        if (os === 'android') appState.comeBack()
        else windows.close(window, true, () => answer(result))
        if (os === 'android' || isPicker) answer(result)
      },
    },
  }
}
