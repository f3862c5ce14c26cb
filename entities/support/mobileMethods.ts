/** A row of the help tab, as the server describes it. */
export interface HelpItem {
  id: string
  title: string
  type: string
  url?: string
  email?: string
  /** The text to share. */
  message?: string
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getHelp: {data: {supportIntercom: boolean}; answer: HelpItem[]}
  }
}
