import {atom, useAtomValue} from 'jotai'
import {SectionList} from 'react-native'
import {
  coreOptionsMerger,
  createChatOptionsAtom,
  mergeCoreOptions,
  mergeCorePublicOptions,
  NBSP,
  pureMergeWith,
  registerScopedAtom,
} from '~/libs/chat-widget-core'
import {Picture} from '~/platform/picture'
import {KeyboardWrapper} from '~/shared/ui/uikit/keyboard'
import {EmptyState, ErrorState, LoadingState} from '../states/stateViews'
import type {ChatOptions, PartialChatOptions} from './types'

const CORE_OPTIONS_OVERRIDES: PartialChatOptions = {
  behaviour: {sender: {maxLines: 5}},
  labels: {
    chatDisabled: 'Чат закрыт',
    chatErrorMessage: `Проверьте соединение с интернетом и${NBSP}попробуйте ещё раз`,
    senderPlaceholder: 'Написать сообщение...',
  },
  contextMenu: {actions: () => [{id: 'COPY', text: 'Копировать текст', isDestructive: false}]},
  swap: {chat: {EmptyState, ErrorState, LoadingState}},
}

const DEFAULT_PLATFORM_OPTIONS: PartialChatOptions = {
  labels: {chatErrorRetryLabel: 'Попробовать ещё раз'},
  layout: {
    avatarPosition: {inbound: 'bottom', outbound: 'none', system: 'none'},
    allowFontScaling: true,
    messageIconReadColor: 'g450',
    sender: {insetActions: false, insetSubmitButton: true, showActions: true},
  },
  swap: {
    actionsButtonIcon: 'plusCircle',
    submitButtonIcon: 'sendSolid',
    ImageRenderer: Picture,
    SectionListComponent: SectionList,
    KeyboardWrapper,
  },
}

/** A phone has no avatars that stick to the edge of the screen. */
const SUPPORTED_POSITIONS: Record<string, string> = {
  none: 'none',
  every: 'every',
  top: 'top',
  bottom: 'bottom',
  'sticky-top': 'top',
  'sticky-bottom': 'bottom',
}

type Positions = {inbound?: string; outbound?: string} | null | undefined

function mergeAvatarPositions(soFar: Positions, given: Positions) {
  const positionOf = (type: 'inbound' | 'outbound') =>
    SUPPORTED_POSITIONS[given?.[type] ?? soFar?.[type] ?? 'none']
  return {inbound: positionOf('inbound'), outbound: positionOf('outbound'), system: 'none'}
}

const mergePlatformOptions = (soFar: unknown, given: unknown, key: string) =>
  key === 'avatarPosition'
    ? mergeAvatarPositions(soFar as Positions, given as Positions)
    : coreOptionsMerger(soFar, given, key)

/** From the weakest: the engine's defaults, the overrides, the phone's defaults, the host's options. */
export const mergeOptions = (options: PartialChatOptions = {}) =>
  pureMergeWith(
    mergeCoreOptions(options, CORE_OPTIONS_OVERRIDES),
    [DEFAULT_PLATFORM_OPTIONS, options],
    mergePlatformOptions,
  ) as ChatOptions

/**
 * For a host that puts its options together from several parts. It adds no defaults. The engine joins the parts, and
 * they are laid over that once more, because only the phone's own merge knows which avatars it has.
 */
export const mergePublicOptions = (...parts: PartialChatOptions[]) =>
  pureMergeWith(mergeCorePublicOptions(...parts), parts, mergePlatformOptions) as PartialChatOptions

const optionsAtom = createChatOptionsAtom<ChatOptions, PartialChatOptions | undefined>(mergeOptions)

/** Replaces the chat's options: nothing of an earlier write stays. */
export const setOptionsAtom = registerScopedAtom(
  atom(null, (_get, set, options: PartialChatOptions | undefined) => set(optionsAtom, options)),
)

export const useOptions = () => useAtomValue(optionsAtom)
