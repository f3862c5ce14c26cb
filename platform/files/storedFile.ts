export const STORAGE = 'files'

/** In a browser the app's files are answers in the page's cache, where they keep their type. */
export const storage = () => caches.open(STORAGE)

export async function storedFile(path: string) {
  const stored = await (await storage()).match(path)
  return stored?.blob()
}
