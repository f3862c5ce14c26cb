import type {PlainAnswer, Route} from '../../contract'

const FOLDER = '/order-files/'
/** A stored file has no header that would name its encoding. */
const BYTE_ORDER_MARK = '\ufeff'

/** What clients attach: two files of one name, one that is gone, and one whose transfer breaks off. */
const DOCUMENTS = [
  {
    path: '1/notes.txt',
    name: 'Список задач.txt',
    text: '1. Обсудить план работы.\n2. Повторить пройденное.\n3. Разобрать новое.',
  },
  {path: '2/notes.txt', name: 'Удобное время.txt', text: 'Когда удобно, написано в заказе.'},
  {path: '3/draft.txt', name: 'Черновик.txt'},
  {path: '4/materials.txt', name: 'Весь архив.txt', text: 'Страница 1 из 12', isCutShort: true},
]

export const documentsOf = (site: string, withFaulty: boolean) =>
  DOCUMENTS.filter(({text, isCutShort}) => withFaulty || (text && !isCutShort)).map(({path, name}) => ({
    link: `${site}${FOLDER}${path}`,
    name,
  }))

export const documentsRoute: Route = {
  method: 'GET',
  path: `${FOLDER}*`,
  answer({path}): PlainAnswer {
    const document = DOCUMENTS.find(candidate => FOLDER + candidate.path === path)
    if (!document?.text) return {status: 404, body: 'No such file'}
    const promised: Record<string, string> = document.isCutShort
      ? {'Content-Length': '500000', Connection: 'close'}
      : {}
    return {
      headers: {'Content-Type': 'text/plain; charset=utf-8', ...promised},
      body: BYTE_ORDER_MARK + document.text,
    }
  },
}
