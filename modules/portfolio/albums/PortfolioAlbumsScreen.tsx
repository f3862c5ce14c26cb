/*
 * Lists the stored albums and leads to one of them or to the creation of another. The cards are
 * drawn from the store's records, so a changed name or cover shows up without any step here. A tap
 * passes only the album's id to the route, and the album screen looks up the record itself.
 */
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {Animated, FlatList, Pressable, StyleSheet, View} from 'react-native'
import {NavigationBarPlaceholder, Typography} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {AddFab, GlobalStyles, Text} from '~/shared/ui/uikit-rke'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'
import {AlbumCover} from '../components/AlbumCover'
import type {PfileAlbum} from '../data/records'
import {getAlbums} from '../data/selectors'
import {PortfolioAnalytics} from '../portfolioAnalytics'
import {handlePressAddNewAlbum} from './handlePressAddNewAlbum'
import {usePressedColor} from './usePressedColor'

/**
 * Used for the colour alone: unlike the title on the album screen, a card acts on the press at
 * once and does not wait.
 */
const PRESS_DURATION = 300

/**
 * The event counts the press itself, whatever becomes of the new album afterwards.
 */
function addAlbum() {
  PortfolioAnalytics.PortfolioAlbumCreate({current_page: 'albums'})
  handlePressAddNewAlbum()
}

/** All albums as large cards. It loads nothing: the profile tab and every change of an album do. */
export function PortfolioAlbumsScreen() {
  const albums = useAppSelector(getAlbums)
  return (
    <View testID="albums_screen" style={GlobalStyles.flex1}>
      <FlatList
        data={albums}
        keyExtractor={({id}) => id}
        renderItem={({item}) => (
          <AlbumsListItem
            {...item}
            onPress={() => rkeNavigation.goTo(NAVIGATION.PortfolioAlbum, {albumId: item.id})}
          />
        )}
        ListHeaderComponent={
          <Typography font="HeadingM" style={styles.heading}>
            Альбомы
          </Typography>
        }
        ListFooterComponent={BottomFrame}
      />
      <AddFab testID="add_album" accessibilityLabel="Создать альбом" onPress={addAlbum} />
      <NavigationBarPlaceholder />
    </View>
  )
}

/**
 * A component of its own, because `renderItem` is a plain function and each card needs its own
 * pressed state from a hook. The count comes from the linked ids, so the photos themselves need
 * not be loaded.
 */
function AlbumsListItem({name, preview, pfileIds, onPress}: PfileAlbum & {onPress(): void}) {
  const {backgroundColor, setPressed} = usePressedColor(PRESS_DURATION)
  return (
    <Pressable
      testID="album_card"
      onPress={onPress}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
    >
      <Animated.View style={[styles.card, {backgroundColor}]}>
        <AlbumCover uri={preview} width={CONSTRAINTS.WINDOW_WIDTH} style={styles.cover} />
        <Text header22>{name}</Text>
        <Text>{`${pfileIds.length} фото`}</Text>
      </Animated.View>
    </Pressable>
  )
}

/**
 * A card's margin of 8 and padding of 16 put its content at 24, in line with the heading.
 */
const styles = StyleSheet.create({
  heading: {marginTop: 16, marginBottom: 8, marginHorizontal: 24},
  card: {gap: 4, marginHorizontal: 8, marginBottom: 16, padding: 16, borderRadius: 24},
  cover: {width: '100%', height: 220, marginBottom: 8},
})
