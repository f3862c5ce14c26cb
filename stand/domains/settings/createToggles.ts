/** The switches that are on until a specialist turns them off. */
const ON_AT_FIRST = ['viz', 'eml', 'delay', 'newOrders.push', 'messages.push', 'messages.sms', 'news.email']

/** The switches of each account, whichever screen or call changes them. */
export function createToggles() {
  const changed = new Map<string, boolean>()

  return {
    isOn: (accountId: string, code: string) =>
      changed.get(`${accountId} ${code}`) ?? ON_AT_FIRST.includes(code),

    set(accountId: string, code: string, isOn: boolean) {
      changed.set(`${accountId} ${code}`, isOn)
    },
  }
}
