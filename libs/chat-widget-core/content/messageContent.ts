import linkifyHtml from 'linkify-html'
import {find as findLinks} from 'linkifyjs'
import once from 'lodash/once'
import unescapeHtml from 'lodash/unescape'
import union from 'lodash/union'
import sanitizeHtml from 'sanitize-html'
import {isFormatMessage, isImageMessage, isPhoneAction} from '../records/messageKinds'
import type {ChatMessage, MessageAction, MessageContent} from '../records/records'
import type {TextProcessor} from '../scope/options'
import {legacyMarkupTransformer} from './legacyMarkup'
import {type Attributes, MESSAGE_ACTION_ATTRNAME} from './markupAttributes'

const APP_LINK_SCHEMES = ['zuvazavi', 'kedesk-react-app']
const LINKS = {defaultProtocol: 'https', rel: 'noopener noreferrer nofollow', target: '_blank'}

/** Completes a link without a scheme, which the function of this name in the app's utilities leaves as it is. */
export function normalizeUri(link: string, scheme = 'https') {
  const trimmed = link.trim()
  return /^(https?|mailto|tel):/i.test(trimmed) ? trimmed : `${scheme}://${trimmed.replace(/^\/+/, '')}`
}

function safeAnchor(attribs: Attributes): Attributes {
  const {href, rel = '', target} = attribs
  if (!href || href === '#') return {...attribs, role: 'button'}
  if (APP_LINK_SCHEMES.some(scheme => href.startsWith(scheme))) return attribs
  const words = union(rel.split(/\s+/).filter(Boolean), LINKS.rel.split(' '))
  return {...attribs, href: normalizeUri(href), rel: words.join(' '), target: target || LINKS.target}
}

function sanitizeFormatted(html: string, actions: MessageAction[] = []) {
  function anchor(tagName: string, attribs: Attributes) {
    const action = actions.find(({_id}) => _id === attribs[MESSAGE_ACTION_ATTRNAME])
    return {
      tagName,
      attribs:
        action && isPhoneAction(action) ? {...attribs, href: `tel:${action.phone}`} : safeAnchor(attribs),
      text: action?.label || undefined,
    }
  }

  return sanitizeHtml(html, {
    allowedTags: [...sanitizeHtml.defaults.allowedTags, 'img'],
    allowedAttributes: {
      a: ['href', 'rel', 'target', 'role'],
      img: ['src', 'srcset', 'alt', 'width', 'height', 'style'],
      '*': ['data-*'],
    },
    allowedSchemes: [...sanitizeHtml.defaults.allowedSchemes, ...APP_LINK_SCHEMES],
    // Its parser of styles needs Node.
    parseStyleAttributes: false,
    transformTags: {a: anchor, '*': legacyMarkupTransformer},
  })
}

/** The sanitiser would take "a<b и c" for a tag and swallow the words. */
const escapeText = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;')

/** The links are found before the text is escaped: the addresses of maps and searches are full of "&". */
function linkifyText(text: string) {
  let end = 0
  const parts = findLinks(text, LINKS).map(({start, end: nextEnd, href, value}) => {
    const before = escapeText(text.slice(end, start))
    end = nextEnd
    const address = escapeText(href).replace(/"/g, '&quot;')
    return `${before}<a href="${address}" target="${LINKS.target}" rel="${LINKS.rel}">${escapeText(value)}</a>`
  })
  return parts.join('') + escapeText(text.slice(end))
}

export function convertHtmlToPlainText(html: string, keepsBreaks = true) {
  const spaced = keepsBreaks
    ? html.replace(/<br\s*\/?>/gi, ' ').replace(/(<\/p>)\s*(?=<p[\s>])/gi, '$1\n')
    : html
  // The sanitiser decodes every character reference, and then escapes the few that markup needs.
  return unescapeHtml(sanitizeHtml(spaced, {allowedTags: [], allowedAttributes: {}}))
}

/** What is drawn for a message: plain text, or safe HTML with its text for copying and previews. */
export function getMessageContent(
  message: ChatMessage,
  processHtml: TextProcessor,
  replaceText: TextProcessor = text => text,
): MessageContent {
  function asHtml(source: string, mark?: {isPlainText: true}) {
    const html = processHtml(replaceText(source, message), message)
    const plainText = once(() => convertHtmlToPlainText(html))
    const content = {
      html,
      get text() {
        return plainText()
      },
    }
    return Object.assign(content, mark)
  }

  if (isFormatMessage(message)) {
    return asHtml(linkifyHtml(sanitizeFormatted(message.formattedText, message.actions), LINKS))
  }

  const text = isImageMessage(message) ? message.caption : message.text
  // Most messages hold nothing that a link needs, and the detector is slow.
  const html = /\S[.:]\S/.test(text) ? linkifyText(text) : escapeText(text)
  // An escaped character or a link has made it longer.
  return html.length > text.length ? asHtml(html, {isPlainText: true}) : {text: replaceText(text, message)}
}
