/*
 * Answers the settings calls of the app, under `mobile`, and of the site, under `query` and
 * `mutation`. Both work on one set of stores taken from the world, so a switch or a pause changed
 * through one shows in the other; `setWants` and `setToggle` serve both sides. Handlers take the
 * account from the caller and pass its id or its profile on to the stores. Refused fields, texts
 * and pauses are reported in the answer, not thrown.
 */
import type {Caller, CreateDomain} from '../../contract'
import {siteOf} from '../../siteOf'
import {createMe} from '../profile/createMe'
import {createProfiles} from '../profile/createProfiles'
import {createNotifications} from './createNotifications'
import {createProfileTexts, isDay} from './createProfileTexts'
import {createQuestionnaire} from './createQuestionnaire'
import {createToggles} from './createToggles'
import {type Answer, FIELDS, VISIBLE_MARK_CODES, WORK_CONDITION_CODES} from './fields'
import {mainList} from './mainList'

export const domain: CreateDomain = world => {
  const profiles = world.use(createProfiles)
  const toggles = world.use(createToggles)
  const notifications = world.use(createNotifications)
  const questionnaire = world.use(createQuestionnaire)
  const texts = world.use(createProfileTexts)

  world.use(createMe).addProfileFields({ofertaNumber: (_arguments, {account}) => `ОФ-${account.id}`})

  const fieldGroup = ({account}: Caller, code: string, viewTitle: string, codes: string[]) => ({
    code,
    viewTitle,
    fields: codes.map(fieldCode => questionnaire.field(account.id, fieldCode)),
  })

  function saveField({account}: Caller, code: string, answer: Answer) {
    const success = questionnaire.save(account.id, code, answer)
    return {success, message: success ? null : 'Такого значения у поля нет'}
  }

  function setWants({account}: Caller, takesOrders: boolean, till?: string | null) {
    const profile = profiles.of(account)
    // An end date counts only for a pause: with `takesOrders` true it is dropped, and null or an
    // empty string means a pause without an end.
    const activdate = (!takesOrders && till) || undefined
    // Checked before anything is written, so a refusal leaves the profile as it was. An unreadable
    // date would make `dayInWords` throw when the main list is built. A profile at -2 can't be
    // switched from here in either direction.
    if (profile.wants === -2 || (activdate && !isDay(activdate))) return {success: false}
    Object.assign(profile, {wants: takesOrders ? 1 : -1, activdate})
    return {success: true}
  }

  function setToggle({id, checked}: {id: string; checked: boolean}, {account}: Caller) {
    toggles.set(account.id, id, checked)
    return {success: true}
  }

  return {
    mobile: {
      getProfileSettingsScreen: (_data, {account}) =>
        mainList(profiles.of(account), code => toggles.isOn(account.id, code)),
      setToggleChecked: setToggle,
      getNotificationSettingsScreen: (_data, {account}) => notifications.list(account.id),
      getProfileNotificationsOverview: (_data, {account}) => notifications.list(account.id),
      saveNotificationSettings(data, {account}) {
        notifications.save(account.id, data)
        return {}
      },
      setPrepWants: ({active, activationDate}, caller) => setWants(caller, active, activationDate),
      getProfileContactsScreen: (_data, caller) => ({
        items: texts.contacts(profiles.of(caller.account), siteOf(caller)),
      }),
      getProfileAboutScreen: (_data, {account}) => ({items: texts.about(profiles.of(account))}),
      // The error is undefined when the text is taken. A call without a text counts as an empty
      // one, which clears fields such as `skype` but is refused for the name.
      savePrepText: ({id, text = ''}, {account}) => ({error: texts.save(profiles.of(account), id, text)}),
    },
    query: {
      prepSettingsPinfsScreenItems: (_arguments, caller) => [
        fieldGroup(caller, 'workConditions', 'Условия работы', WORK_CONDITION_CODES),
        fieldGroup(caller, 'visibleMarks', 'Отметки в анкете', VISIBLE_MARK_CODES),
      ],
      // `questionnaire.field` throws on an unknown code, so such a type gets null here. `hasOwn`
      // also keeps out inherited names such as "toString", which a plain lookup would find.
      prepAnketaPinfFieldByType: ({type}, {account}) =>
        Object.hasOwn(FIELDS, type) ? questionnaire.field(account.id, type) : null,
      getPrepGeneralSettingsScreenItems: (_arguments, {account}) => [
        {
          code: 'general',
          viewTitle: 'Общие',
          fields: [
            {
              __typename: 'PrepAnketaToggleField',
              code: 'viz',
              title: 'Предложения от клиентов',
              checked: toggles.isOn(account.id, 'viz'),
            },
            {
              __typename: 'PrepAnketaTimeRangeField',
              code: 'time',
              title: 'Когда присылать',
              ...notifications.hoursOf(account.id),
            },
          ],
        },
      ],
      getPrepDataSettingsScreenItems: (_arguments, caller) => [
        {
          code: 'contacts',
          viewTitle: 'Личные данные',
          fields: texts
            .contacts(profiles.of(caller.account), siteOf(caller))
            .map(item => ({...item, __typename: 'PrepAnketaCustomField', value: item.text})),
        },
      ],
      // Part of the number or of the name is enough: "0002" finds the second company, "дом" the
      // first. An empty query matches both.
      getCompanyDataSuggestions: ({query}) =>
        COMPANIES.filter(({inn, fullName}) =>
          `${inn} ${fullName}`.toLowerCase().includes(query.toLowerCase()),
        ),
    },
    mutation: {
      // Option ids are strings in `FIELDS`, so the option is converted before it is compared with
      // them.
      setPrepPinfSelectOption: ({code, option, comment}, caller) =>
        saveField(caller, code, {values: [String(option)], comment: comment ?? ''}),
      setPrepMultiSelectPinfSetting: ({code, values}, caller) =>
        saveField(caller, code, {values: values.map(String)}),
      // For text fields the text itself arrives as `comment` and is stored as the only value.
      setPrepTextPinfSettings({settings}: {settings: {code: string; comment?: string}[]}, caller) {
        // Each setting is tried, even after a refusal; the answer is the first refusal, if there
        // is one.
        const results = settings.map(({code, comment}) => saveField(caller, code, {values: [comment ?? '']}))
        return results.find(({success}) => !success) ?? {success: true}
      },
      setPrepAnketaToggleChecked: setToggle,
      setPrepWants: ({wants, activdate}, caller) => setWants(caller, wants, activdate),
    },
  }
}

const COMPANIES = [
  {inn: '7700000001', kpp: '770001001', fullName: 'ООО «Тёплый дом»', legalAddress: 'Москва, Садовая ул., 3'},
  {
    inn: '7700000002',
    kpp: '770001002',
    fullName: 'ООО «Школа задач»',
    legalAddress: 'Москва, Лесная ул., 12',
  },
]
