/*
 * Declares the analytics events of the geo settings and picks the one that fits a block's code.
 * The table yields a sender for each event; the exported object spreads these senders and adds
 * methods that take a PrepGeoSettingsCode. The switch methods look the code up in a table and the
 * address methods compare it, and in both cases a code without an event of its own is passed over
 * silently.
 */
import {bareEvent, event, eventTable} from '@vandro/analytics/events/eventTable'
import {PrepGeoSettingsCode} from './settings/GeoSettingsScreenData'

export enum GeoSettingsCurrentPage {
  city = 'geo_departure_city',
  country = 'geo_departure_country',
}

/**
 * The key must be given even when its value is undefined, as for a saved address that came without
 * an id.
 */
interface AddressParams {
  paddr_id: number | undefined
}

const events = eventTable({
  ProfileGeoOpen: event<{geo_at_home_cnt: number; geo_departure_cnt: number}>(),
  MyAddressChangeClick: event<AddressParams>('ProfileGeoMyAddressChangeClick'),
  MyAddressChangeSuccess: event<AddressParams>('ProfileGeoMyAddressChangeSuccess'),
  RegionChangeConfirm: bareEvent('ProfileGeoRegionChangeConfirm'),
  RegionChangeCancel: bareEvent('ProfileGeoRegionChangeCancel'),
  AtHomeToggleOn: bareEvent('ProfileGeoAtHomeToggleOn'),
  AtHomeToggleOff: bareEvent('ProfileGeoAtHomeToggleOff'),
  AtHomeToggleOffConfirm: bareEvent('ProfileGeoAtHomeToggleOffConfirm'),
  AtHomeToggleOffCancel: bareEvent('ProfileGeoAtHomeToggleOffCancel'),
  AtHomeEdit: event<AddressParams>('ProfileGeoAtHomeEdit'),
  AtHomeDelete: event<AddressParams>('ProfileGeoAtHomeDelete'),
  AtHomeDeleteSuccess: event<AddressParams>('ProfileGeoAtHomeDeleteSuccess'),
  AtHomeAdd: bareEvent('ProfileGeoAtHomeAdd'),
  AtHomeAddSuccess: event<AddressParams>('ProfileGeoAtHomeAddSuccess'),
  DepartureToggleOn: bareEvent('ProfileGeoDepartureToggleOn'),
  DepartureToggleOff: bareEvent('ProfileGeoDepartureToggleOff'),
  DepartureToggleOffConfirm: bareEvent('ProfileGeoDepartureToggleOffConfirm'),
  DepartureToggleOffCancel: bareEvent('ProfileGeoDepartureToggleOffCancel'),
  DepartureEdit: bareEvent('ProfileGeoDepartureEdit'),
  DepartureShowMore: bareEvent('ProfileGeoDepartureShowMore'),
  DepartureAdd: bareEvent('ProfileGeoDepartureAdd'),
  DepartureAddSuccess: event<{geo_departure_cnt: number; current_page: GeoSettingsCurrentPage}>(
    'ProfileGeoDepartureAddSuccess',
  ),
  AllOverToggleOn: event('ProfileGeoDepartureAllOverToggleOn'),
  AllOverToggleOff: event('ProfileGeoDepartureAllOverToggleOff'),
})

const {PREP_ADDRESS, AT_HOME, AT_CLIENT} = PrepGeoSettingsCode

/** The other blocks report nothing of their switch. So far the profile has no switch for these two. */
const SWITCH_EVENTS: Partial<
  Record<PrepGeoSettingsCode, Record<'on' | 'off' | 'confirm' | 'cancel', () => void>>
> = {
  [AT_HOME]: {
    on: events.AtHomeToggleOn,
    off: events.AtHomeToggleOff,
    confirm: events.AtHomeToggleOffConfirm,
    cancel: events.AtHomeToggleOffCancel,
  },
  [AT_CLIENT]: {
    on: events.DepartureToggleOn,
    off: events.DepartureToggleOff,
    confirm: events.DepartureToggleOffConfirm,
    cancel: events.DepartureToggleOffCancel,
  },
}

export const GeoSettingsAnalytics = {
  ...events,

  // For AT_HOME an id means an edit and its absence an addition: (AT_HOME, 7) sends AtHomeEdit and
  // (AT_HOME) sends AtHomeAdd. PREP_ADDRESS is reported only with an id. An id of 0 counts as
  // absent.
  OnClickOpenExactAddressModal(code: PrepGeoSettingsCode, paddr_id?: number) {
    if (code === PREP_ADDRESS && paddr_id) events.MyAddressChangeClick({paddr_id})
    if (code !== AT_HOME) return
    if (paddr_id) events.AtHomeEdit({paddr_id})
    else events.AtHomeAdd()
  },

  // Unlike PREP_ADDRESS, AT_HOME is reported also without an id.
  OnExactAddressAddSuccess(code: PrepGeoSettingsCode, paddr_id?: number) {
    if (code === PREP_ADDRESS && paddr_id) events.MyAddressChangeSuccess({paddr_id})
    if (code === AT_HOME) events.AtHomeAddSuccess({paddr_id})
  },

  ToggleGeoSettingsBlock: (code: PrepGeoSettingsCode, isOn: boolean) =>
    SWITCH_EVENTS[code]?.[isOn ? 'on' : 'off'](),

  // Consent has an event of its own only for switching off: (AT_CLIENT, false) sends
  // DepartureToggleOffConfirm, while (AT_CLIENT, true) sends the same DepartureToggleOn as the
  // plain switch.
  ConfirmToggleGeoSettingsBlock: (code: PrepGeoSettingsCode, isOn: boolean) =>
    SWITCH_EVENTS[code]?.[isOn ? 'on' : 'confirm'](),

  // Takes no direction, since the table holds a single cancel event for each block.
  CancelToggleGeoSettingsBlock: (code: PrepGeoSettingsCode) => SWITCH_EVENTS[code]?.cancel(),
}
