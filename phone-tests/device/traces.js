/**
 * By what servers know the phone again: cookies, and the token for pushes. Android forgets the token only with a network,
 * and gives another one next time; an iPhone only stops listening, and gives the same.
 */
module.exports = ({os, kept}) => {
  const cookies = kept('cookies')
  const tokens = {given: 1, isKnown: false}

  return {
    modules: {
      CookieManager: {
        async clearAllStores() {
          cookies.clear()
          return true
        },
      },
    },
    expoModules: {
      ExpoPushTokenManager: {
        async getDevicePushTokenAsync() {
          tokens.isKnown = true
          return `push-token-${tokens.given}`
        },
        async unregisterForNotificationsAsync() {
          tokens.isKnown = false
          if (os === 'android') tokens.given += 1
        },
      },
    },
    hand: {
      /** A page that the app shows leaves one. */
      leaveCookie: (name, value) => void cookies.set(name, value),
      /** Whether a push could reach the phone. */
      isReached: () => tokens.isKnown,
      /** All that is stored on the phone, by its place. */
      stored: () => ({
        cookies: [...cookies],
        values: [...kept('values')],
        secrets: [...kept('secrets')],
      }),
    },
  }
}
