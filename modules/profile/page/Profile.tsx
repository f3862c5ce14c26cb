/*
 * Puts the profile page together from two atoms, one for the head and one for the list of
 * sections, and starts loading the gallery photos on mount. The order of the sections is the order
 * in the list, and Section picks the block for each. The scrolling to the geography is spread over
 * the page: the hook's refs and scroll props are attached here, and its marker is passed down to
 * the sections.
 */
import {getLoading} from '@vandro/ke-common/store/appSlice'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, openUrl} from '@vandro/rke-navigation'
import {TAB_BAR_HEIGHT} from '@vandro/rke-navigation/TAB_BAR_HEIGHT'
import {useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {ScrollView, View} from 'react-native'
import {profileHeadInfoAtom, profileScreenAtom} from '~/entities/ke-profile-entity'
import {loadProfileGalleryPhotos} from '~/modules/portfolio'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame, ScreenRoot} from '~/shared/ui/uikit/layout'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {HeadInfo} from '../head/HeadInfo'
import {HeadNotices} from '../notices/HeadNotices'
import {isKnownSection, Section, sectionKey} from './sections'
import {useScrollToGeo} from './useScrollToGeo'

const PROFILE_SCROLLVIEW_LOCATOR = 'profile_scrollview'

/** The profile as clients see it: notices, the head, and the sections that the server lists. */
export function Profile() {
  const styles = useStyleSheet(stylesheet)
  const dispatch = useAppDispatch()
  const isLoading = useAppSelector(getLoading)
  const headInfo = useAtomValue(profileHeadInfoAtom)
  const screen = useAtomValue(profileScreenAtom)
  // Until the screen's data is there the list is empty, which also keeps the activity indicator
  // visible.
  const sections = screen?.items?.filter(isKnownSection) ?? []
  const geo = useScrollToGeo()

  // For the choice of a new album's photos, which loads nothing itself.
  useEffect(() => {
    void dispatch(loadProfileGalleryPhotos())
  }, [dispatch])

  // Without an address for the rating, a press on it does nothing.
  function openRating() {
    if (screen?.kedeskRatingUrl) void openUrl(screen.kedeskRatingUrl, 'Статистика')
  }

  // The content's wrapper must remain a real native view, hence collapsable={false}:
  // useScrollToGeo measures the marker's position against it, and Android may otherwise flatten a
  // view that only groups others.
  return (
    <ScreenRoot testID={NAVIGATION.Profile} style={styles.page}>
      {(isLoading || sections.length === 0) && <CustomActivityIndicator />}
      <ScrollView
        {...geo.scrollProps}
        testID={PROFILE_SCROLLVIEW_LOCATOR}
        scrollIndicatorInsets={{bottom: TAB_BAR_HEIGHT}}
        keyboardShouldPersistTaps="handled"
      >
        <View ref={geo.content} collapsable={false}>
          <HeadNotices />
          {headInfo && <HeadInfo {...headInfo} onRankPress={openRating} />}
          {sections.map(item => (
            <Section key={sectionKey(item)} item={item} geoMarker={geo.marker} />
          ))}
          <BottomFrame style={styles.end} />
        </View>
      </ScrollView>
    </ScreenRoot>
  )
}

const stylesheet = createStyleSheet(({theme: {colors}}) => ({
  page: {backgroundColor: colors.g200},
  end: {paddingBottom: 50},
}))
