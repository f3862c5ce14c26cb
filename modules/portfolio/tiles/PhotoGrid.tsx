import {usePersistCallback} from '@vandro/hooks'
import {type Atom, atom, useAtomValue, useSetAtom} from 'jotai'
import {memo, useCallback, useLayoutEffect, useMemo, useState} from 'react'
import {FlatList, type FlatListProps, type ListRenderItem, StyleSheet} from 'react-native'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {GALLERY_NUM_COLUMNS, INITIAL_ITEMS_TO_RENDER, type TilePhoto} from './grid'
import {PhotoPreview} from './PhotoPreview'

/** The list counts rows, not tiles. */
const INITIAL_ROWS = Math.ceil(INITIAL_ITEMS_TO_RENDER / GALLERY_NUM_COLUMNS)
/** Tiles are mounted, and so load their pictures, on the screen and for one screen's height above and below it. */
const MOUNTED_SCREENS = 3

type GridPhoto = TilePhoto & {id?: number | string | null}

type HandedOn = 'ListHeaderComponent' | 'onScroll' | 'refreshControl' | 'style' | 'testID'

interface Props<Photo> extends Pick<FlatListProps<Photo>, HandedOn> {
  photos: readonly Photo[]
  isSelected(photo: Photo): boolean
  isInSelectMode: boolean
  onPress(photo: Photo): void
  /** Left out, a long press does nothing. It is no tap either. */
  onLongPress?(photo: Photo): void
  /** What stays free between the last row and the phone's own bar. Left out, the grid doesn't reach down to that. */
  lastPhotoOffset?: number
  keyOf?(photo: Photo, index: number): string
}

const keyById = ({id}: GridPhoto, index: number) => String(id ?? index)

/** The three-column list of photos. A change of the selection passes the list by and reaches only its own tile. */
export function PhotoGrid<Photo extends GridPhoto>({
  photos,
  isSelected,
  isInSelectMode,
  onPress,
  onLongPress,
  lastPhotoOffset,
  keyOf = keyById,
  ...listProps
}: Props<Photo>) {
  const [selectionAtom] = useState(() => atom({isSelected}))
  const setSelection = useSetAtom(selectionAtom)
  useLayoutEffect(() => setSelection({isSelected}), [isSelected, setSelection])

  const press = usePersistCallback(onPress)
  const longPress = usePersistCallback((photo: Photo) => onLongPress?.(photo))
  const renderItem = useCallback<ListRenderItem<Photo>>(
    ({item, index}) => (
      <GridCell
        photo={item}
        index={index}
        selectionAtom={selectionAtom}
        isInSelectMode={isInSelectMode}
        onPress={press}
        onLongPress={longPress}
      />
    ),
    [selectionAtom, isInSelectMode, press, longPress],
  )
  const {paddingBottom} = StyleSheet.flatten(useEndAboveBar({paddingBottom: lastPhotoOffset}))
  const contentStyle = useMemo(
    () => lastPhotoOffset !== undefined && {paddingBottom},
    [lastPhotoOffset, paddingBottom],
  )

  return (
    <FlatList
      {...listProps}
      data={photos}
      renderItem={renderItem}
      keyExtractor={keyOf}
      numColumns={GALLERY_NUM_COLUMNS}
      initialNumToRender={INITIAL_ROWS}
      windowSize={MOUNTED_SCREENS}
      scrollEventThrottle={16}
      contentContainerStyle={contentStyle}
    />
  )
}

interface CellProps extends Pick<Props<GridPhoto>, 'isInSelectMode' | 'onPress' | 'onLongPress'> {
  photo: GridPhoto
  index: number
  selectionAtom: Atom<Pick<Props<GridPhoto>, 'isSelected'>>
}

const GridCell = memo(function GridCell({photo, selectionAtom, onPress, onLongPress, ...rest}: CellProps) {
  const selected = useAtomValue(
    useMemo(() => atom(get => get(selectionAtom).isSelected(photo)), [selectionAtom, photo]),
  )
  return (
    <PhotoPreview
      {...rest}
      item={{...photo, selected}}
      onPress={() => onPress(photo)}
      onLongPress={() => onLongPress?.(photo)}
    />
  )
})
