import md5 from 'blueimp-md5'

/** Two links that end alike are different documents. The extension stays, since the phone picks an app by it. */
export function documentName(link: string) {
  const [address = ''] = link.split(/[?#]/)
  const extension = /\/\/.+\/[^/]*(\.[a-z\d]{1,8})$/i.exec(address)?.[1] ?? ''
  return md5(link) + extension.toLowerCase()
}
