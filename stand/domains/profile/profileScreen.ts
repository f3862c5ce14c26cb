import type {Profile} from './profile'

/** The sections of the profile tab, in their order. */
export const profileScreen = ({fullName, gender, avatar, about, id, reviews}: Profile, site: string) => ({
  name: fullName,
  gender,
  avatar: {url: avatar && `${site}${avatar}`},
  kedeskRatingUrl: `${site}/profile/${id}`,
  items: [
    {
      code: 'ugc2',
      title: 'О себе',
      subtitle: 'Рассказ для клиентов',
      text: about,
      placeholder_value: 'Расскажите об опыте и о том, как вы работаете',
    },
    {code: 'general_info', title: 'Контакты', text: 'Телефон, почта, дата рождения'},
    {code: 'specialties_editor_view_mode', title: 'Услуги и цены'},
    {code: 'regions_info', title: 'Где вы работаете'},
    // The server knows this block under two codes. Both occur here: one for who has reviews, one for the others.
    {code: reviews.length ? 'portfolio' : 'gallery', title: 'Фото работ'},
    {code: 'oio', title: 'Образование и опыт'},
    {
      code: 'link',
      title: 'Анкета на сайте',
      placeholder_value: 'Посмотрите, какой её видят клиенты',
      extra: {link: `${site}/profile/${id}`},
    },
    // For the site alone; the app leaves it out.
    {code: 'widget', title: 'Виджет для вашего сайта'},
    {code: 'profile_stats', title: 'Статистика', extra: {profileStats: {title: 'Моя статистика'}}},
  ],
})
