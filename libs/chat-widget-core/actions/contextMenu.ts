/*
 * Decides what a message's context menu offers and binds each item to the chat's handler. The
 * options propose actions for the message, and a predicate keeps those that the message's state
 * and the chat's mode permit. What can be done about a failed send is then added at the end.
 */
import {MILLISECONDS_IN_MINUTE} from '@vandro/utils'
import {useMemo} from 'react'
import type {EnrichedMessage} from '../records/records'
import {type ChatContextValue, useChatContext} from '../scope/ChatContext'
import type {ContextMenuAction, ContextMenuOptions} from '../scope/options'
import {unsentPictures} from '../storage/unsentPictures'

export interface ContextMenuItem extends ContextMenuAction {
  onSelect(): void
}

const RECENT_FOR_MS = 15 * MILLISECONDS_IN_MINUTE

const RETRY: ContextMenuAction = {id: 'RETRY', text: 'Отправить снова'}
const CANCEL: ContextMenuAction = {id: 'CANCEL', text: 'Отменить отправку'}

function failedMessageActions({$state, $key, $content}: EnrichedMessage) {
  if ($state !== 'error') return []
  // Photos without a caption leave nothing to send once the app has been ended.
  return $content.text || unsentPictures.has($key) ? [RETRY, CANCEL] : [CANCEL]
}

/**
 * Exactly fifteen minutes is no longer recent. A date in the future counts as recent, and one that
 * cannot be parsed does not, since a comparison with NaN is false.
 */
export const isRecentMessage = (date: Date | string | number) =>
  Date.now() - new Date(date).getTime() < RECENT_FOR_MS

export const contextMenuPermissionsPredicate =
  (
    message: EnrichedMessage,
    {isAdminMode, isReadOnly}: Pick<ChatContextValue, 'isAdminMode' | 'isReadOnly'>,
  ) =>
  (id: string): boolean => {
    // An edit starts the time anew: a message written an hour ago and edited five minutes ago is
    // still open to change.
    const isOpenToChange = !isReadOnly && isRecentMessage(message.dateEdited || message.dateCreated)
    switch (id) {
      case 'REPLY':
        // A deleted message can be answered too.
        return !isReadOnly && !message.$state
      case 'COPY':
        return !message.isDeleted && message.$content.text !== ''
      case 'DELETE':
        // Admin mode lifts both the time limit and the read-only ban here, but not for EDIT below.
        return Boolean(message.deletable) && !message.isDeleted && (isAdminMode || isOpenToChange)
      case 'EDIT':
        return (
          Boolean(message.editable) && !message.isDeleted && message.$type === 'outbound' && isOpenToChange
        )
      default:
        // An action whose id has no case above never reaches the menu, even if the options propose
        // it.
        return false
    }
  }

export function useContextMenuItems(
  options: ContextMenuOptions,
  message?: EnrichedMessage | null,
): ContextMenuItem[] {
  const {isAdminMode, isReadOnly, onMessageContextMenuAction} = useChatContext()
  return useMemo(() => {
    if (!message) return []
    const isAllowed = contextMenuPermissionsPredicate(message, {isAdminMode, isReadOnly})
    const actions = options.actions(message).filter(({id}) => isAllowed(id))
    // RETRY and CANCEL join after the filter, because the predicate does not know their ids and
    // would refuse them.
    return [...actions, ...failedMessageActions(message)].map(({id, text, isDestructive}) => ({
      id,
      text,
      isDestructive,
      onSelect: () => onMessageContextMenuAction(id, message),
    }))
  }, [options, message, isAdminMode, isReadOnly, onMessageContextMenuAction])
}
