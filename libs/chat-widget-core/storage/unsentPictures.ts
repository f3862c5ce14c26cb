import type {ChatFiles, MessageImage} from '../records/records'

/** The pictures of failed sends, by the message's key. They last as long as the app runs; the persister can't keep them. */
export const unsentPictures = new Map<string, {files: ChatFiles; images: MessageImage[]}>()
