import {MESSENGER_REL_TYPE_INTERCOM, type RelType} from '~/entities/messenger'
import {DefaultAuthorName, mergeChatOptions, type PartialChatOptions} from '~/libs/chat-widget'

/** The button of the support bot that lets the specialist pick an order. The server hears only of the choice. */
export const ORDER_PICKED_ACTION = 'order-picked'

const MENU = [
  {id: 'REPLY', text: 'Ответить'},
  {id: 'EDIT', text: 'Редактировать'},
  {id: 'COPY', text: 'Копировать текст'},
  {id: 'DELETE', text: 'Удалить', isDestructive: true},
]

const COMMON: PartialChatOptions = {
  layout: {messageIconReadColor: 'blue500', sender: {insetActions: false, insetSubmitButton: false}},
  swap: {actionsButtonIcon: 'image', submitButtonIcon: 'arrowUp'},
}

const ORDER_CHAT: PartialChatOptions = {
  contextMenu: {
    actions: ({$type}) => ($type === 'system' ? MENU.filter(({id}) => id !== 'REPLY') : MENU),
    withReactions: ({$type, isDeleted}) => !isDeleted && $type !== 'system',
  },
  layout: {avatarPosition: {inbound: 'none'}},
}

const SUPPORT_CHAT: PartialChatOptions = {
  behaviour: {
    // The bot writes as a person does.
    $typeMapping: {outbound: ['currentUser'], system: []},
    ignoreMessageActionPredicate: ({_id}) => _id === ORDER_PICKED_ACTION,
  },
  contextMenu: {actions: () => MENU, withReactions: ({isDeleted}) => !isDeleted},
  swap: {
    message: {
      authorName: author => <DefaultAuthorName name={author?.userMsngrEnrich?.name} allowFontScaling />,
    },
  },
}

export const createChatOptions = (relType: RelType, hideReadOnlyMessage: boolean) =>
  mergeChatOptions(
    COMMON,
    relType === MESSENGER_REL_TYPE_INTERCOM ? SUPPORT_CHAT : ORDER_CHAT,
    hideReadOnlyMessage ? {labels: {chatDisabled: null}} : {},
  )
