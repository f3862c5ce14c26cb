import type {Profile} from './profile'

/** The sections of the profile tab, in their order. */
export const profileScreen = ({name, gender, avatar, about, id}: Profile, site: string) => ({
  name,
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
    {code: 'portfolio', title: 'Фото работ'},
    {code: 'oio', title: 'Образование и опыт'},
    {code: 'profile_stats', title: 'Статистика', extra: {profileStats: {title: 'Моя статистика'}}},
  ],
})
