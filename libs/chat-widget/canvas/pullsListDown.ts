import type {ChatUser} from '~/libs/chat-widget-core'
import type {ChatOptions} from '../options/types'

/** Whether a new message of this author makes a list that stands near its bottom follow. */
export function pullsListDown(
  author: ChatUser,
  currentUserId: string,
  exceptions: ChatOptions['behaviour']['disableStickyScrollFrom'],
) {
  if (!Array.isArray(exceptions)) return exceptions !== 'all'
  const isOwnExcepted = author._id === currentUserId && exceptions.includes('currentUser')
  return !isOwnExcepted && !exceptions.includes(author.extUserType)
}
