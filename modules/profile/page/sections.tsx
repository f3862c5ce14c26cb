/*
 * Maps the section codes that the server sends to the components that draw them. The map is the
 * single source for both questions: isKnownSection asks whether a code can be drawn, and Section
 * looks up the component. A new kind of section therefore needs only an entry in the map.
 */
import {NAVIGATION, openUrl, rkeNavigation} from '@vandro/rke-navigation'
import type {ComponentType, Ref} from 'react'
import {View} from 'react-native'
import {
  PROFILE_GALLERY,
  PROFILE_ITEM_GENERAL_INFO,
  PROFILE_ITEM_GEO,
  PROFILE_ITEM_UGC2,
  PROFILE_OIO,
  PROFILE_PORTFOLIO,
  PROFILE_STATS,
  PROFILE_WEB_VIEW,
  type ProfileItemRecord,
  SPECIALTIES_VIEW,
} from '~/entities/ke-profile-entity'
import {Oio} from '~/modules/experience'
import {GeoSettings} from '~/modules/geo'
import {Portfolio} from '~/modules/portfolio'
import {Specialties} from '~/modules/specialties'
import {BaseItem, GeneralInfo, ProfileStatsMenuItem} from './blocks'

interface SectionProps {
  item: ProfileItemRecord
  geoMarker: Ref<View>
}

/**
 * Serves two codes. A web view opens the link from its extra data, and the other one goes to the
 * profile info screen with the title.
 */
function PlainSection({item}: SectionProps) {
  const {code, title, extra} = item
  function open() {
    if (code === PROFILE_WEB_VIEW) void openUrl(extra?.link ?? '', title)
    else rkeNavigation.goTo(NAVIGATION.ProfileInfo, {title})
  }
  // With || an empty placeholder also gives way to the item's text; ?? would keep the empty
  // string.
  return <BaseItem title={title} placeholder={item.placeholder_value || item.text} onPress={open} />
}

/**
 * The empty view marks the top edge of the section for useScrollToGeo. It has to stay in the
 * native tree to be measured, so it must not be collapsed.
 */
const GeoSection = ({item, geoMarker}: SectionProps) => (
  <>
    <View ref={geoMarker} collapsable={false} />
    <GeoSettings title={item.title} />
  </>
)

const PortfolioSection = ({item}: SectionProps) => <Portfolio title={item.title} />

const StatsSection = ({item}: SectionProps) => (
  <ProfileStatsMenuItem
    title={item.extra?.profileStats?.title}
    onPress={() => rkeNavigation.goTo(NAVIGATION.ProfileStats)}
  />
)

/**
 * The components are created once, with the module. Created during render they would be new types
 * each time, and React would remount the sections and lose their state.
 */
const SECTIONS = new Map<string, ComponentType<SectionProps>>([
  [PROFILE_ITEM_GENERAL_INFO, PlainSection],
  [PROFILE_WEB_VIEW, PlainSection],
  [PROFILE_ITEM_UGC2, ({item}) => <GeneralInfo {...item} />],
  [PROFILE_ITEM_GEO, GeoSection],
  [SPECIALTIES_VIEW, () => <Specialties />],
  [PROFILE_GALLERY, PortfolioSection],
  [PROFILE_PORTFOLIO, PortfolioSection],
  [PROFILE_OIO, () => <Oio />],
  [PROFILE_STATS, StatsSection],
])

/** The server also lists sections that are meant for other versions of the app. */
export const isKnownSection = ({code}: ProfileItemRecord) => SECTIONS.has(code)

/** There may be several links. */
export const sectionKey = ({code, title}: ProfileItemRecord) => code + title

/**
 * For a code outside the map this draws nothing.
 */
export function Section(props: SectionProps) {
  const Block = SECTIONS.get(props.item.code)
  return Block && <Block {...props} />
}
