/** A call of a function as text for a page. The runner of this command wraps functions in a helper of its own, which the page lacks. */
export const asPageScript = <Args extends unknown[]>(run: (...args: Args) => unknown, ...args: Args) =>
  `(__name => (${run})(...${JSON.stringify(args)}))(wrapped => wrapped)`
