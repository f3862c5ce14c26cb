/** A link that leads into the app: `appLink('order', {sub2: id})`. */
export const appLink = (page: string, pairs: Record<string, string> = {}) =>
  `kedesk-react-app://&${new URLSearchParams({sub1: page, ...pairs})}`
