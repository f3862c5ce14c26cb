import type {ChatFiles, MessageImage} from '../records/records'
import {chatMemory} from './chatMemory'

/** The pictures of failed sends, by the message's key. The persister can't keep them. */
export const unsentPictures = chatMemory<{files: ChatFiles; images: MessageImage[]}>()
