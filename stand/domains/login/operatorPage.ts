/*
 * Builds the pages on which a person answers the mobile operator: a question with two buttons, a
 * confirmation, and a notice that nothing is waiting. They share one HTML frame. The address is
 * built here too, so that steps and routes agree on it.
 */
import type {PlainAnswer} from '../../contract'
import type {Login} from './login'
import {phoneText} from './phone'

/** Stands for the operator's own page and for the message on the SIM card. */
export const OPERATOR_PAGE = '/operator'

/**
 * The phone in the query is what leads the page back to its login. It holds digits only and needs
 * no encoding.
 */
export const operatorPageOf = ({site, phone}: Pick<Login, 'site' | 'phone'>) =>
  `${site}${OPERATOR_PAGE}?phone=${phone}`

/**
 * The form has no action, so it posts to the address it was opened at and keeps `?phone=`. The
 * pressed button sends decision=confirm or decision=refuse. For 79990000004 the page shows "+7 999
 * 000 00 04".
 */
export const questionPage = (phone: string, question: string) =>
  page(`
<h1>${question}</h1>
<p>${phoneText(phone)}</p>
<form method="post">
  <button name="decision" value="confirm">Подтвердить</button>
  <button name="decision" value="refuse">Отказаться</button>
</form>`)

export const answeredPage = () => page('<h1>Готово</h1>\n<p>Вернитесь в приложение.</p>')
export const idlePage = () => page('<h1>Сейчас подтверждать нечего</h1>')

/**
 * Defined below its users, which works because they call it only after the module has loaded.
 */
const page = (content: string): PlainAnswer => ({
  headers: {'Content-Type': 'text/html; charset=utf-8'},
  body: `<!doctype html>
<html lang="ru">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Мобильный оператор</title>
<style>
  body {margin: 0; padding: 40px 24px; font: 16px/1.5 sans-serif; color: #181818; text-align: center}
  button {display: block; width: 100%; margin-top: 12px; padding: 14px; font: inherit}
</style>${content}
</html>
`,
})
