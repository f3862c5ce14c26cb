/** The orders whose clients have chosen a specialist and wait in the chat for a bid of the commission tariff. */
export function createChosenForTml() {
  const chosen = new Set<string>()
  return {
    add: (accountId: string, orderId: string) => chosen.add(`${accountId} ${orderId}`),
    delete: (accountId: string, orderId: string) => chosen.delete(`${accountId} ${orderId}`),
    has: (accountId: string, orderId: string) => chosen.has(`${accountId} ${orderId}`),
  }
}
