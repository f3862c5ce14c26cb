export interface FileViewer {
  /**
   * Shows a file of `platform/files` in another app. Where no installed app can, it fails with a message that says
   * "no app associated". Android resolves when the specialist comes back.
   */
  open(path: string): Promise<void>
}
