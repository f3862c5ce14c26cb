export const isWebAddress = (url: string) => /^(https?|about|blob|data):/i.test(url)
