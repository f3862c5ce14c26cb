/*
 * Serves a small set of text pages in Russian as plain GET routes. The routes share one handler,
 * which looks the path up in a table and renders the page it finds, or a not-found page, through
 * the same template.
 */
import type {CreateDomain, PlainAnswer, PlainRequest} from '../../contract'
import {PAGES} from './pages'
import {pageText} from './pageText'

const HEADERS = {'Content-Type': 'text/html; charset=utf-8'}

const UNKNOWN = {title: 'Страница не найдена', text: ['Проверьте адрес или вернитесь в приложение.']}

function answer({path}: Pick<PlainRequest, 'path'>): PlainAnswer {
  // One trailing slash is dropped first, so "/ru/" and "/ru" share an entry. A path that fits a
  // wildcard route but is absent from the table gives undefined, hence a 404 with UNKNOWN as its
  // body.
  const page = PAGES[path.replace(/\/$/, '')]
  return {status: page ? 200 : 404, headers: HEADERS, body: pageText(page ?? UNKNOWN)}
}

export const domain: CreateDomain = () => ({
  routes: [
    {method: 'GET', path: '/documents/*', answer},
    {method: 'GET', path: '/legal/*', answer},
    {method: 'GET', path: '/store/*', answer},
    {method: 'GET', path: '/ru', answer},
    {method: 'GET', path: '/ru/articles/*', answer},
  ],
})
