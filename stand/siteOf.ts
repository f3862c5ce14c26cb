import type {Anyone} from './contract'

/** The stand's own address as the caller reaches it, for links and pictures in answers. */
export const siteOf = ({headers}: Pick<Anyone, 'headers'>) => `http://${headers.host}`
