/*
 * Holds the popup's texts for each kind of access, with non-breaking spaces that keep a short word
 * beside the next one.
 */
import {NBSP} from '@vandro/utils/characters'

/**
 * A copy of `none` would bring up a popup without texts.
 */
export interface PermissionErrorState {
  title: string
  subtitle: string
}

/** Compared by identity: only this very `none` hides the popup. */
export const PermissionError = {
  none: {title: '', subtitle: ''},
  docs: {
    title: `Разрешите доступ к${NBSP}файлам`,
    subtitle: `Без этого прикрепить документ не${NBSP}получится`,
  },
  gallery: {
    title: `Разрешите доступ к${NBSP}галерее`,
    subtitle: `Без этого прикрепить фото не${NBSP}получится`,
  },
  camera: {title: `Разрешите доступ к${NBSP}камере`, subtitle: `Без этого сделать фото не${NBSP}получится`},
} satisfies Record<string, PermissionErrorState>
