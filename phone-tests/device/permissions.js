/**
 * What the specialist allows the app. Android has no word for "refused for ever". The library concludes it when Android
 * sees no use in an explanation; but it sees none before the first refusal either, so a dialog that was merely closed
 * counts as blocked too.
 */
module.exports = ({os, kept}, {inFront}) => {
  const granted = kept('permissions')
  const refusals = kept('refusals')
  /** What the specialist does with the next dialogs: "allow", "refuse" or, on Android, "close". */
  let deed = 'allow'
  /** How often a dialog was shown. */
  let askedCount = 0

  const statusOf = name => {
    if (granted.has(name)) return 'granted'
    return os === 'ios' && refusals.get(name) ? 'blocked' : 'denied'
  }

  function ask(names) {
    if (!inFront.isSo()) throw new Error('There is no screen to ask on')
    const open = names.filter(
      name => !granted.has(name) && (refusals.get(name) ?? 0) < (os === 'ios' ? 1 : 2),
    )
    if (open.length > 0) askedCount += 1
    for (const name of open) {
      if (deed === 'allow') granted.set(name, true)
      if (deed === 'refuse') refusals.set(name, (refusals.get(name) ?? 0) + 1)
    }
    return name => {
      if (granted.has(name)) return 'granted'
      return refusals.get(name) === 1 && os === 'android' ? 'denied' : 'blocked'
    }
  }

  const all = (names, status) => Object.fromEntries(names.map(name => [name, status(name)]))
  // A phone's own word for it, which on Android is a permission like the others.
  const NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS'

  return {
    modules: {
      RNPermissions: {
        check: async name => statusOf(name),
        checkMultiple: async names => all(names, statusOf),
        checkNotifications: async () => ({status: statusOf(NOTIFICATIONS), settings: {}}),
        request: async name => ask([name])(name),
        requestMultiple: async names => all(names, ask(names)),
        requestNotifications: async () => ({status: ask([NOTIFICATIONS])(NOTIFICATIONS), settings: {}}),
        openSettings: async () => true,
        addListener() {},
        removeListeners() {},
      },
    },
    isGranted: name => granted.has(name),
    hand: {
      will(next) {
        deed = next
      },
      askedCount: () => askedCount,
    },
  }
}
