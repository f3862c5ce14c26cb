/** The photos that were sent with forms. */
export function createFormFiles() {
  const files = new Map<string, {owner: string; file: File}>()

  return {
    add(owner: string, file: File) {
      // The first file gets 70001 and the second 70002. No file is removed, so the size never
      // gives an id twice.
      const id = String(70001 + files.size)
      files.set(id, {owner, file})
      return id
    },

    find(owner: string, id: string) {
      const found = files.get(id)
      // A file of another owner gives undefined, just as an unknown id does.
      return found?.owner === owner ? found.file : undefined
    },
  }
}
