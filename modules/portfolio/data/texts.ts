/*
 * Holds the editor's wording, where `NBSP` keeps a short preposition on one line with the word
 * after it.
 */
import {NBSP} from '@vandro/utils/characters'

export const SERVICES_PARAMETER_HEADER = 'Услуги на фото'
export const DESCRIPTION_PARAMETER_HEADER = 'Описание'

// No screen reaches these.
export const SERVICES_DESCRIPTION = 'Добавьте услуги, чтобы клиенты смогли найти вашу работу.'
export const DESCRIPTION_INPUT_HINT = `Расскажите подробнее о${NBSP}том, что на${NBSP}фото`
export const ALBUM_PARAMETER_HEADER = 'Альбомы'
export const ALMUM_PARAMETER_ADD_TEXT = `Добавить фото в${NBSP}альбом`
