/** Names come from servers: none may lead out of the directory that its file is meant for. */
export function plainFileName(name: string) {
  const plain = name.replace(/[/\\]/g, '_')
  return /^\.{0,2}$/.test(plain) ? `_${plain}` : plain
}
