import type {HelpItem} from '~/entities/support'

export const SUPPORT_BLOCK = 'Поддержка'
const APP_BLOCK = 'Приложение'
export const OTHER_BLOCK = 'Другое'

const BLOCK_BY_ID: Record<string, string> = {
  certification: SUPPORT_BLOCK,
  supportFaq: SUPPORT_BLOCK,
  intercom: SUPPORT_BLOCK,
  aboutApp: APP_BLOCK,
  sendReview: APP_BLOCK,
  otherApps: APP_BLOCK,
}

/** Where frequent questions stand in front of the support chat, the chat is listed only while it has unread messages. */
export function getHelpBlocks(items: HelpItem[], hasUnread: boolean) {
  const hidesChat = !hasUnread && items.some(({id}) => id === 'supportFaq')
  const visible = items.filter(({type}) => type !== 'intercom' || !hidesChat)
  return [SUPPORT_BLOCK, APP_BLOCK, OTHER_BLOCK].map(title => ({
    title,
    items: visible.filter(({id}) => (BLOCK_BY_ID[id] ?? OTHER_BLOCK) === title),
  }))
}
