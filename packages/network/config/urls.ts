/** Null for what is no whole address. */
export function parseUrl(text: string): URL | null {
  try {
    return new URL(text)
  } catch {
    return null
  }
}

/** An address under a base that may or may not end in a slash. */
export const joinUrl = (base: string, path: `/${string}`) => base.replace(/\/+$/, '') + path
