/** Where the library keeps its files. */
const DIRECTORY = 'expo-sqlite'
const PATIENCE_MS = 5000
const PAUSE_MS = 100

/**
 * One page holds the files at a time. After a reload the page before may still be finishing its last statement, so
 * this waits a little. The library must not find the files held: it would then fail until the next load.
 */
export async function untilFilesAreFree() {
  const deadline = Date.now() + PATIENCE_MS
  while (await areFilesHeld()) {
    if (Date.now() > deadline) throw new Error('The databases are open in another tab')
    await new Promise(resolve => setTimeout(resolve, PAUSE_MS))
  }
}

/** One page holds all of them or none, so the first one tells. */
async function areFilesHeld() {
  const root = await navigator.storage.getDirectory()
  const directory = await root.getDirectoryHandle(DIRECTORY, {create: true})
  for await (const file of directory.values()) {
    if (file.kind !== 'file') continue
    try {
      const writable = await file.createWritable()
      await writable.abort()
      return false
    } catch (error) {
      if (error instanceof DOMException && error.name === 'NoModificationAllowedError') return true
      throw error
    }
  }
  return false
}
