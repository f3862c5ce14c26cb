export const isWebAddress = (url: string) => /^(https?|about|blob|data):/i.test(url)

/** Whether a page can be opened by it. Without a scheme it can; a phone number or a link of an app is no page. */
export const isPageAddress = (url: string) => !/^(?!https?:)[a-z][a-z\d+.-]*:/i.test(url)
