import {files} from '~/platform/files'

const NOT_FOUND = /enoent|no such file|file does not exist/i

/** An empty file, such as a broken download leaves, counts as absent. */
export async function isFileExists(path: string) {
  try {
    return (await files.size(path)) > 0
  } catch (error) {
    if (error instanceof Error && NOT_FOUND.test(error.message)) return false
    throw error
  }
}
