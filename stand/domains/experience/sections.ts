/*
 * Holds the fixed titles, labels and field settings of the five sections of a specialist's
 * experience, with no data of any person. Each entry pairs an input with years and a photo. The
 * years are a range with a toggle for what still goes on, or a single year for achievements and
 * self-employment. The type leaves out `records`, so an entry is not a whole section until they
 * are added to it.
 */
import type {OioSection, SectionElements} from '~/modules/experience/records/OioRecord'

/**
 * For photos that the specialist may show to clients or hide. The self-employment section writes
 * its photo out by hand instead, with `displayToggle: false` and no toggle label.
 */
const photo = (label: string): SectionElements['photo'] => ({
  label,
  displayToggle: true,
  toggleLabel: 'Показывать фото клиентам',
})

/** The forms of the sections, in the order of showing. */
export const SECTIONS: Omit<OioSection, 'records'>[] = [
  {
    sectionType: 'edu',
    title: 'Образование',
    elements: {
      input: {label: 'Где вы учились', placeholder: 'Учебное заведение, факультет, специальность'},
      years: {type: 'range', label: 'Годы учёбы', toggleLabel: 'Учусь сейчас'},
      photo: photo('Фото диплома'),
    },
  },
  {
    sectionType: 'exp',
    title: 'Опыт',
    elements: {
      input: {label: 'Где и кем вы работали', placeholder: 'Компания и должность или частная практика'},
      years: {type: 'range', label: 'Годы работы', toggleLabel: 'Работаю сейчас'},
      photo: photo('Фото документа'),
    },
  },
  {
    sectionType: 'ach',
    title: 'Достижения',
    elements: {
      input: {label: 'Чего вы добились', placeholder: 'Награда, победа в конкурсе, публикация'},
      years: {type: 'single', label: 'Год'},
      photo: photo('Фото награды'),
    },
  },
  {
    sectionType: 'self',
    title: 'Самозанятость',
    elements: {
      input: {
        type: 'inn',
        label: 'ИНН',
        placeholder: '12 цифр',
        description: 'Клиенты не увидят номер, только отметку о самозанятости',
      },
      years: {type: 'single', label: 'Год постановки на учёт'},
      photo: {label: 'Фото справки', displayToggle: false},
    },
  },
  {
    sectionType: 'misc',
    title: 'Дополнительно',
    elements: {
      input: {label: 'Что ещё стоит знать клиентам', placeholder: 'Допуски, членство в объединениях, языки'},
      years: {type: 'range', label: 'Годы', toggleLabel: 'По настоящее время'},
      photo: photo('Фото документа'),
    },
  },
]
