import type {PlainAnswer, Route} from '../../contract'
import type {World} from '../../world'
import {createPayments, type Payment} from './createPayments'

/** Stands for the bank's own site. */
export const BANK_PAGE = '/bank'

/** The addresses at which the older top-up screen ends. */
const RESULT_PAGES = {success: 'Оплачено', fails: 'Платёж не прошёл', unknown: 'Платёж обрабатывается'}

/** The payment is named in the address, or in the body of a POST. The page's own form adds the decision. */
export function bankRoutes(world: World): Route[] {
  const payments = world.use(createPayments)

  function answer(fields: URLSearchParams, decision: string | null) {
    const payment = payments.byId(fields.get('payment'))
    if (!payment) return {...bankPage('<h1>Такого платежа нет</h1>'), status: 404}

    if (payment.state === 'waiting' && decision === 'pay') payments.payOnPage(payment)
    if (payment.state === 'waiting' && decision === 'cancel') payment.state = 'cancelled'
    return payment.state === 'waiting' ? questionPage(payment) : resultPage(payment)
  }

  return [
    ...Object.entries(RESULT_PAGES).map(
      ([name, title]): Route => ({
        method: 'GET',
        path: `${BANK_PAGE}/${name}`,
        answer: () => bankPage(`<h1>${title}</h1>`),
      }),
    ),
    {method: 'GET', path: BANK_PAGE, answer: ({query}) => answer(query, null)},
    {
      method: 'POST',
      path: BANK_PAGE,
      answer({body}) {
        const fields = new URLSearchParams(String(body))
        return answer(fields, fields.get('decision'))
      },
    },
  ]
}

const questionPage = ({id, money, source}: Payment) =>
  bankPage(`
<p>Учебный банк</p>
<h1>${money.toLocaleString('ru-RU')} ₽</h1>
<p>${source}. Настоящие деньги не списываются.</p>
<form method="post" action="${BANK_PAGE}">
  <input type="hidden" name="payment" value="${id}">
  <button name="decision" value="pay" class="main">Оплатить</button>
  <button name="decision" value="cancel">Отмена</button>
</form>`)

/** Goes back by a link and not by a redirect, since the app in a browser sees only the links of a page inside it. */
const resultPage = ({state, request}: Payment) =>
  bankPage(`
<h1>${state === 'cancelled' ? 'Платёж отменён' : 'Оплачено'}</h1>
<p><a href="${returnLink(request.returnUrl)}">Вернуться в приложение</a></p>
<script>addEventListener('load', () => setTimeout(() => document.links[0].click()))</script>`)

const returnLink = (url = '') =>
  url.startsWith('kedesk-react-app://') ? url.replace(/[&"<]/g, sign => `&#${sign.charCodeAt(0)};`) : '#'

export const bankPage = (content: string): PlainAnswer => ({
  headers: {'Content-Type': 'text/html; charset=utf-8'},
  body: `<!doctype html>
<html lang="ru">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Учебный банк</title>
<style>
  body {margin: 0; padding: 56px 24px; font: 16px/1.5 sans-serif; color: #181818; text-align: center}
  h1 {margin: 0; font-size: 36px}
  p {color: #6b6b80}
  button {display: block; width: 100%; margin-top: 12px; padding: 16px; border: 0; border-radius: 12px; font: inherit}
  .main {margin-top: 40px; background: #12a469; color: white}
</style>${content}
</html>
`,
})
