/*
 * Texts of the photo deletion alert; NBSP keeps short words from being separated.
 */
import {NBSP} from '@vandro/utils'

export const PHOTO_DELETION_ALERT_CONFIG = {
  title: 'Удалить фото?',
  message: `Фотография будет удалена из${NBSP}анкеты. Клиенты больше не${NBSP}будут её${NBSP}видеть.`,
}
