/*
 * Builds picture addresses by joining path parts with slashes and handing the path to getCDNUrl.
 * One table of reactions feeds both the list of types and their pictures, so a new reaction is
 * added there alone.
 */
import {getCDNUrl} from '@vandro/utils'
import mapValues from 'lodash/mapValues'
import type {ReactionType} from '../records/records'

export const getImageCdnUrl = (...parts: (string | number)[]) => getCDNUrl(parts.join('/'))

/**
 * The parts "emoji" and "emojiOk2x.png" give the path platform-chat/emoji/emojiOk2x.png.
 */
export const getChatImageCdnUrl = (folder: string, file: string) =>
  getImageCdnUrl('platform-chat', folder, file)

/** No screen reaches this. */
export const isBlobImage = (url: string) => url.startsWith('blob:')

/** In the order in which they are offered. */
const REACTIONS: Record<ReactionType, {picture: string; emoji: string}> = {
  REACTION_TYPE_OK: {picture: 'Ok', emoji: '👌'},
  REACTION_TYPE_THUMB_UP: {picture: 'ThumbUp', emoji: '👍'},
  REACTION_TYPE_HANDSHAKE: {picture: 'Handshake', emoji: '🤝'},
  REACTION_TYPE_THANKS: {picture: 'Thanks', emoji: '🙏'},
  REACTION_TYPE_APPLAUSE: {picture: 'Applause', emoji: '👏'},
  REACTION_TYPE_YES: {picture: 'Yes', emoji: '✅'},
  REACTION_TYPE_FIRE: {picture: 'Fire', emoji: '🔥'},
  REACTION_TYPE_SMILE: {picture: 'Smile', emoji: '🙂'},
  REACTION_TYPE_NO: {picture: 'No', emoji: '❌'},
}

/**
 * Object.keys keeps the order in which the table is written, so moving an entry there moves the
 * reaction here.
 */
export const MESSAGE_REACTIONS_LIST = Object.keys(REACTIONS) as ReactionType[]

/** The pictures of all reactions. */
export const getMessageReactions = (density: '' | '2x' | '3x' = '') =>
  mapValues(REACTIONS, ({picture, emoji}) => ({
    uri: getChatImageCdnUrl('emoji', `emoji${picture}${density}.png`),
    alt: emoji,
  }))
