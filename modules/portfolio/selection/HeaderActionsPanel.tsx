/*
 * Builds the icons at the right of a photo screen's header, with one panel for the select mode and
 * one for use outside it. Both fill the same container with `HeaderIcon`, which looks up its
 * picture and its spoken label in a shared table. A missing handler works differently in the two:
 * the ordinary panel leaves the icon out, while the select mode's panel draws it disabled.
 */
import {IconContainer, NavigationOptionsRightContainer} from '@vandro/rke-navigation'
import {
  Icon24ArrowDown,
  Icon24ArrowUp,
  Icon24CheckCircle,
  Icon24DotsHorizontal,
  Icon24ImagePlus,
  Icon24SwitchVertical,
  Icon24Trash,
  Icon24XClose,
} from '~/shared/ui/uikit/icons'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {AlbumSortType} from '../data/records'

/**
 * The three sort entries share one label, so only the picture tells the direction.
 */
const ICONS = {
  select: {Picture: Icon24CheckCircle, label: 'Выбрать фото'},
  sort: {Picture: Icon24SwitchVertical, label: 'Поменять порядок'},
  sortAsc: {Picture: Icon24ArrowUp, label: 'Поменять порядок'},
  sortDesc: {Picture: Icon24ArrowDown, label: 'Поменять порядок'},
  more: {Picture: Icon24DotsHorizontal, label: 'Управлять альбомом'},
  delete: {Picture: Icon24Trash, label: 'Удалить'},
  addToAlbum: {Picture: Icon24ImagePlus, label: 'Добавить в альбом'},
  cancel: {Picture: Icon24XClose, label: 'Отмена'},
}

/**
 * Partial on purpose: a sort type without an entry, such as the default `UNKNOWN`, falls back to
 * the plain 'sort' icon.
 */
const SORT_ICONS: Partial<Record<AlbumSortType, keyof typeof ICONS>> = {
  [AlbumSortType.ASC]: 'sortAsc',
  [AlbumSortType.DESC]: 'sortDesc',
}

interface IconProps {
  icon: keyof typeof ICONS
  /** Without it the icon is dimmed. */
  onPress?(): void
  testID?: string
}

/**
 * The default `testID` follows the icon, so the sort button is `header_sort`, `header_sortAsc` or
 * `header_sortDesc` depending on the current order. The handler is called without arguments, so it
 * never receives the press event.
 */
export function HeaderIcon({icon, onPress, testID = `header_${icon}`}: IconProps) {
  const {Picture, label} = ICONS[icon]
  return (
    <IconContainer
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={!onPress}
      onPress={() => onPress?.()}
    >
      <Picture color={onPress ? Tokens.color.g500 : Tokens.color.blackAlpha32} />
    </IconContainer>
  )
}

interface PanelProps {
  sortType?: AlbumSortType
  onMultiselectPress?(): void
  onSortPress?(): void
  onMorePress?(): void
}

/** The header's right side out of the select mode: an icon for each handler that is given. */
export function HeaderActionsPanel({
  sortType = AlbumSortType.UNKNOWN,
  onMultiselectPress,
  onSortPress,
  onMorePress,
}: PanelProps) {
  return (
    <NavigationOptionsRightContainer>
      {onMultiselectPress && <HeaderIcon icon="select" onPress={onMultiselectPress} />}
      {onSortPress && <HeaderIcon icon={SORT_ICONS[sortType] ?? 'sort'} onPress={onSortPress} />}
      {onMorePress && <HeaderIcon icon="more" onPress={onMorePress} />}
    </NavigationOptionsRightContainer>
  )
}

interface SelectModePanelProps {
  onDeletePress?(): void
  onCancelPress?(): void
  /**
   * Must be set to false to remove the trash icon; leaving out `onDeletePress` only dims it.
   */
  visibleDeleteIcon?: boolean
}

/** The header's right side in the select mode. */
export function MultiplePhotosHeaderActionsPanel({
  onDeletePress,
  onCancelPress,
  visibleDeleteIcon = true,
}: SelectModePanelProps) {
  return (
    <NavigationOptionsRightContainer>
      {visibleDeleteIcon && <HeaderIcon icon="delete" onPress={onDeletePress} />}
      <HeaderIcon icon="cancel" onPress={onCancelPress} />
    </NavigationOptionsRightContainer>
  )
}
