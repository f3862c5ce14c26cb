/*
 * Checks what is drawn for a message along three paths: plain text that is escaped and linked,
 * formatted text that is sanitised and rewritten, and HTML that is read back as text. The HTML
 * processor passes its input through, so the expected strings show the work of the content code
 * itself.
 */
import {createMessage} from '../records/factories'
import type {ChatMessage} from '../records/records'
import {convertHtmlToPlainText, getMessageContent} from './messageContent'

const LINK = 'target="_blank" rel="noopener noreferrer nofollow"'
/**
 * The spread reads the lazy text getter and makes it a plain property that can be compared.
 */
const contentOf = (message: Partial<ChatMessage>) => ({
  ...getMessageContent(createMessage(message), html => html),
})

// Undefined stands for no HTML at all. "1.500" has a dot between characters and so reaches the
// link detector, which finds nothing; the length stays the same and the bare text is returned.
test.each([
  ['Добрый день. Цена 1.500', undefined],
  ['a<b и c\nd & e', 'a&lt;b и c\nd &amp; e'],
  [
    '<script>x</script> zelko.ru',
    `&lt;script&gt;x&lt;/script&gt; <a href="https://zelko.ru" ${LINK}>zelko.ru</a>`,
  ],
  [
    'Дом 5 & 7: https://maps.ru/?a="1"&lt=2',
    `Дом 5 &amp; 7: <a href="https://maps.ru/?a=&quot;1&quot;&amp;lt=2" ${LINK}>https://maps.ru/?a="1"&amp;lt=2</a>`,
  ],
  ['Адрес:\nzelko.ru/a', `Адрес:\n<a href="https://zelko.ru/a" ${LINK}>zelko.ru/a</a>`],
])('no word of the plain text %j is lost', (text, html) => {
  expect(contentOf({text})).toEqual(html ? {text, html, isPlainText: true} : {text})
})

// The scheme "zuvazavi-x" begins like an app link, so the anchor step leaves it alone, and the
// sanitiser's list of schemes then drops the address.
test.each([
  ['<p onclick="x()" data-size="16">a<script>x()</script></p>', '<p data-size="16">a</p>'],
  ['<a href="#">a</a>', '<a href="#" role="button">a</a>'],
  [
    '<a href="//zelko.ru" rel="nofollow external">a</a>',
    '<a href="https://zelko.ru" rel="nofollow external noopener noreferrer" target="_blank">a</a>',
  ],
  ['<a href="zuvazavi://order">a</a>', '<a href="zuvazavi://order">a</a>'],
  ['<a href="zuvazavi-x:run()">a</a>', '<a>a</a>'],
  ['<img src="javascript:x()" style="width:1px">', '<img style="width:1px" />'],
  ['<a data-action-id="call">a</a>', '<a data-action-id="call" href="tel:+7999">Позвонить</a>'],
  [
    '<span class="big IconStar"></span>',
    '<span data-icon="messageReview" data-layout="align-center"></span>',
  ],
  ['<span class="Icon" data-type="title"></span>', '<span data-type="title"></span>'],
  [
    '<p data-type="order-offer-title" data-color="red">a</p>',
    '<div data-color="red" data-text="titleL" data-type="title">a</div>',
  ],
  ['1 &lt;b&gt; 2', '1 &lt;b&gt; 2'],
])('formatted text %s', (formattedText, html) => {
  // A link naming this id takes its address and words from the action; the other rows name none
  // and ignore it.
  const actions = [{_id: 'call', type: 'call', phone: '+7999', label: 'Позвонить'}]
  expect(contentOf({__typename: 'FormatMessage', formattedText, actions})).toMatchObject({html})
})

test('HTML reads as text with its paragraphs and characters', () => {
  // The reference "&amp;lt;" must be decoded once, to "&lt;", and not on to "<".
  expect(convertHtmlToPlainText('<p>a<BR/>b</p> <p>&laquo;c&raquo; &amp;lt;</p>')).toBe('a b\n«c» &lt;')
})
