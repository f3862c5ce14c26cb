/** Taken by what every phone has. */
const OF_THE_SYSTEM = ['http', 'https', 'tel', 'mailto']
const ALSO_OF_IPHONES = ['app-settings', 'telprompt', 'maps']

/**
 * The apps to which a phone hands an address. Asked whether it can open a scheme that `app.json` doesn't list, Android
 * says no and an iPhone throws, though both would open it.
 */
module.exports = ({os, schemes}, {emit, hasScreen}) => {
  const opened = []
  let opening = null
  let launchUrl = null
  const installed = [...OF_THE_SYSTEM, ...(os === 'ios' ? ALSO_OF_IPHONES : ['geo']), 'bank-app']
  const schemeOf = url => /^[a-z][a-z\d+.-]*/i.exec(url)?.[0].toLowerCase() ?? ''
  const isListed = url => schemes.listed.includes(schemeOf(url))

  const module = {
    getInitialURL: async () => launchUrl,
    async canOpenURL(url) {
      const scheme = schemeOf(url)
      if (os === 'ios' && !isListed(url) && !OF_THE_SYSTEM.includes(scheme))
        throw new Error(`Unable to open URL: ${url}. Add ${scheme} to LSApplicationQueriesSchemes`)
      return (os === 'ios' || isListed(url)) && installed.includes(scheme)
    },
    async openURL(url) {
      const scheme = schemeOf(url)
      opened.push(url)
      if (schemes.own.includes(scheme)) emit('url', {url})
      else if (!installed.includes(scheme)) throw new Error(`No app takes ${url}`)
      return true
    },
    openSettings: async () => true,
    addListener() {},
    removeListeners() {},
  }
  return {
    modules: {IntentAndroid: module, LinkingManager: module},
    hand: {
      opened,
      /** It can be asked for when it has started the screen. Of any other only those hear who listen at that moment. */
      open(url) {
        if (hasScreen()) emit('url', {url})
        else opening = url
      },
    },
    noteScreen() {
      launchUrl = opening
      opening = null
    },
  }
}
