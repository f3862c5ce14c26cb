/*
 * Rewrites one element at a time while formatted text is being sanitised. Class names do not pass
 * the sanitiser's list of attributes, so an icon named by a class has to move into data attributes
 * here. Elements without such a class are looked up by their data type, and then get default
 * colour and typography.
 */
import lowerFirst from 'lodash/lowerFirst'
import {type Attributes, MESSAGE_HTML_ATTRNAMES} from './markupAttributes'

const {layout, type, text, textAlign, icon, color} = MESSAGE_HTML_ATTRNAMES

const RENAMED_ICONS: Record<string, string> = {
  IconStar: 'messageReview',
  IconPhoneArrows: 'phoneExchange',
  IconUserXmark: 'userX',
  IconXmark: 'xClose',
  IconArrowUp: 'arrowBlockUpSolid',
}

/**
 * An empty type clears the old name, so no preset is added to that part afterwards. These values
 * override those of the element.
 */
const ORDER_OFFER_PARTS = new Map<string | undefined, {tagName?: string; attribs: Attributes}>([
  ['order-offer', {attribs: {[type]: 'card s'}}],
  ['order-offer-title', {tagName: 'div', attribs: {[type]: 'title'}}],
  ['order-offer-name', {tagName: 'div', attribs: {[type]: 'subtitle'}}],
  ['order-offer-label', {attribs: {[type]: 'label'}}],
  [
    'order-offer-value',
    {attribs: {[type]: '', [color]: 'textPrimary', [text]: 'max-lines-3', [layout]: 'row'}},
  ],
  ['order-offer-surcharge', {attribs: {[type]: '', [color]: 'accentRedText'}}],
  ['order-offer-detail', {attribs: {[type]: '', [textAlign]: 'left', [layout]: 'row gap-8 mb-8'}}],
  ['order-offer-detail-content', {attribs: {[type]: '', [layout]: 'col width-m mt-2'}}],
  ['order-offer-icon', {attribs: {[layout]: 'mt-8'}}],
])

function withIcon(attribs: Attributes): Attributes {
  const className = attribs.class?.split(' ').find(name => name.startsWith('Icon')) ?? ''
  // "IconStar" is renamed to "messageReview", "IconPhone" simply becomes "phone", and a bare
  // "Icon" gives an empty name, which leaves the element as it was.
  const name = RENAMED_ICONS[className] ?? lowerFirst(className.slice('Icon'.length))
  return name && !(icon in attribs) ? {...attribs, [icon]: name, [layout]: 'align-center'} : attribs
}

function withPreset(attribs: Attributes): Attributes {
  const words = attribs[type]?.split(/\s+/) ?? []
  // The defaults come before the element's own attributes, so a title with a red colour stays red
  // and gains just the typography. Whole words are compared, so "subtitle" is not taken for
  // "title".
  if (words.includes('title')) return {[color]: 'textPrimary', [text]: 'titleL', ...attribs}
  const isSecondary = words.includes('subtitle') || words.includes('label')
  return isSecondary ? {[color]: 'textSecondary', [text]: 'bodyS', ...attribs} : attribs
}

/** Translates the markup of older server messages into the attributes that the renderer reads. */
export function legacyMarkupTransformer(tagName: string, attribs: Attributes) {
  // An element with an icon class returns here, so its data type brings no preset.
  if (attribs.class?.includes('Icon')) return {tagName, attribs: withIcon(attribs)}
  const part = ORDER_OFFER_PARTS.get(attribs[type])
  return {tagName: part?.tagName ?? tagName, attribs: withPreset({...attribs, ...part?.attribs})}
}
