/** A path is an address that `documentPath` gave. */
export interface Files {
  /** Where a document of this name lies, until `deleteDocuments` takes them all away. */
  documentPath(name: string): string
  deleteDocuments(): Promise<void>
  /** In bytes; 0 for a file that isn't there. */
  size(path: string): Promise<number>
  /** Replaces the file of this path once everything has arrived. A failure, a refusing answer included, changes nothing. */
  download(url: string, path: string): Promise<void>
  /** Replaces the file's content by the bytes that this base64 text stands for. */
  write(path: string, base64: string): Promise<void>
  /** Replaces a file that has the new path. */
  rename(path: string, newPath: string): Promise<void>
  delete(path: string): Promise<void>
}
