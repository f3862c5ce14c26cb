import type {PlainAnswer, Route} from '../../contract'

const FOLDER = '/order-files/'

/** What clients attach: two files of one name, one that is gone, and one whose transfer breaks off. */
const DOCUMENTS = [
  {
    path: 'before/plan.txt',
    name: 'План до ремонта.txt',
    text: 'Кухня 9 м², коридор 6 м², стена между ними не несущая.',
  },
  {path: 'after/plan.txt', name: 'План после ремонта.txt', text: 'Кухня-гостиная 15 м², проём 1,6 м.'},
  {path: 'removed/estimate.txt', name: 'Старая смета.txt'},
  {path: 'broken/drawing.txt', name: 'Большой чертёж.txt', text: 'Лист 1 из 12', isCutShort: true},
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
    return {headers: {'Content-Type': 'text/plain; charset=utf-8', ...promised}, body: document.text}
  },
}
