/*
 * Keeps message templates per account in memory and serves the operations to list, create, edit,
 * delete and mark them as used. Every change goes through one function that stores a new array and
 * answers with an empty object, so a stored list is never altered in place. A request that can't
 * be met ends in a Refusal.
 */
import type {BidTemplate, TemplateDraft, TemplateId} from '~/modules/bids/templates/mobileMethods'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {MobileOperations} from '../../contract'
import {Refusal} from '../../refusal'

export const MAX_TEMPLATE_TEXT_LENGTH = 300
const LIMIT = {value: 3, reachedMessage: 'Можно сохранить не больше трёх шаблонов'}

const SAMPLES: BidTemplate[] = [
  {
    id: 1,
    name: 'Знакомство',
    text: 'Здравствуйте! Работаю больше восьми лет, отзывы есть в анкете. Буду рада помочь.',
  },
  {
    id: 2,
    name: 'Уточнить время',
    text: 'Подскажите, какие дни и время вам удобны? Могу начать на этой неделе.',
  },
]

/** Each account's templates, the one that was used last first. */
export function templates(): MobileOperations {
  const byAccount = new Map<string, BidTemplate[]>([[SAMPLE_ACCOUNTS.marina.id, SAMPLES]])
  // The counter is shared by all accounts and never goes back, so the first new template gets id 3
  // and a deleted id isn't given out again.
  let lastId = SAMPLES.length

  const of = (accountId: string) => byAccount.get(accountId) ?? []

  function change(accountId: string, next: BidTemplate[]) {
    byAccount.set(accountId, next)
    return {}
  }

  function find(accountId: string, id?: TemplateId) {
    const template = of(accountId).find(one => one.id === id)
    if (!template) throw new Refusal({id: 404, title: 'No such template'})
    return template
  }

  function checked({name, text}: TemplateDraft) {
    if (!name || !text) throw new Refusal({id: 400, title: 'A template needs a name and a text'})
    return {name, text}
  }

  return {
    getTemplates: (_data, {account}) => ({templates: of(account.id), limit: LIMIT}),

    createTemplate(draft, {account}) {
      if (of(account.id).length >= LIMIT.value) throw new Refusal({id: 403, detail: LIMIT.reachedMessage})
      return change(account.id, [...of(account.id), {...checked(draft), id: ++lastId}])
    },

    editTemplate(draft, {account}) {
      // The lookup comes first, so an unknown id is refused with 404 before an empty name or text
      // is refused with 400.
      const edited = find(account.id, draft.id)
      return change(
        account.id,
        of(account.id).map(one => (one === edited ? {...one, ...checked(draft)} : one)),
      )
    },

    // An unknown id is no error here: the list keeps its content and the answer is the same.
    deleteTemplate: ({id}, {account}) =>
      change(
        account.id,
        of(account.id).filter(one => one.id !== id),
      ),

    // With templates 1, 2, 3, using 3 gives 3, 1, 2.
    setUsedTemplate({id}, {account}) {
      const used = find(account.id, id)
      return change(account.id, [used, ...of(account.id).filter(one => one !== used)])
    },
  }
}
