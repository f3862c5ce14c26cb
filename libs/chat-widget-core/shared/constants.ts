/**
 * Plain values for the chat's screens: Russian texts, a few numbers, picture suffixes and an
 * element id, with no logic. Two of the texts carry a line break, so they need room for two lines.
 */
export const CONFIRM_DELETE_MESSAGE = 'Удалить сообщение?'
export const CONFIRM_CANCEL_EDIT_MESSAGE = 'Прервать редактирование?\nИзменения не будут сохранены.'
export const CONFIRM_UNABLE_EDIT_MESSAGE =
  'Невозможно отредактировать сообщение, пожалуйста, скопируйте текст и отправьте новое.'
export const EDITED_MESSAGE_STAMP = 'изменено'

export const MESSAGES_PAGE_SIZE = 30
export const IMAGE_PROBE_SUFFIX = '-ppage30.jpg'
export const IMAGE_PREVIEW_SUFFIX = '-ppage300.jpg'

// No screen reaches these.
export const CENSORED_MESSAGE_STAMP = 'изменено автоматически'
export const DEFAULT_DROPZONE_TEXT = 'Отпустите,\nчтобы прикрепить'
export const UNREAD_ELEMENT_ID = 'unread-messages'
export const LIST_SCROLL_SPY_OFFSET = 225
