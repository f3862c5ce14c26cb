/*
 * Draws an address question as a map with a pin fixed over its centre, above a panel with a search
 * field. Moving the camera, locating the phone and choosing a suggestion all pass their place to
 * useAddressMap. Its coordinates come back as the map's centre and go into two hidden inputs,
 * which carry them to the server. If either input is missing, only the remaining elements are
 * drawn.
 */
import {LogTags, logger} from '@vandro/ke-logger'
import {noop} from '@vandro/utils'
import {useEffect, useLayoutEffect, useRef, useState} from 'react'
import {View} from 'react-native'
import {
  CheckPermissionsBehaviour,
  Map as GeoMap,
  MapPermissions,
  type MapPermissionsHandle,
  MOSCOW_CENTER_COORDS,
  UserPositionButton,
  ZoomBlock,
} from '~/entities/geo'
import {Picture} from '~/platform/picture'
import {createStyleSheet, useModalSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {R} from '~/shared/ui/uikit-rke'
import {ElementList, type ElementProps, useKeForm} from '../../body/formContext'
import {FORMS_TAGS} from '../../failures'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {useTextField} from '../../state/useField'
import {extractPositionInputsFromElements} from '../../values/elementTree'
import {getElementValue} from '../../values/nodes'
import {FakeSuggestInput, SuggestModal} from '../suggest/SuggestModal'
import {useAddressMap} from './useAddressMap'

/**
 * The wide view serves while no point is known and the map shows the centre of Moscow; the close
 * one is for a known point.
 */
const INITIAL_ZOOM = 10
const DEFAULT_ZOOM = 16
const PIN_SIZE = 36

export function AddressMap({element}: ElementProps<'AddressMap'>) {
  const styles = useStyleSheet(styleSheet)
  const {latitudeInput, longitudeInput, otherElements} = extractPositionInputsFromElements(element.elements)
  const isWhole = !!latitudeInput && !!longitudeInput

  // In an effect, so that a faulty element is logged when it appears and not on each drawing.
  useEffect(() => {
    if (!isWhole)
      logger.error(
        {msgData: {id: element.id}, tags: FORMS_TAGS},
        `${LogTags.KeForms} Latitude or longitude not found`,
      )
  }, [isWhole, element.id])

  // The content is a component of its own because its hooks need both inputs, and hooks can't be
  // called conditionally. The check also narrows the two types for ContentProps.
  if (isWhole) return <AddressMapContent {...{element, latitudeInput, longitudeInput, otherElements}} />
  return (
    <View style={styles.bare}>
      <ElementList elements={otherElements} />
    </View>
  )
}

interface ContentProps extends ElementProps<'AddressMap'> {
  latitudeInput: KEFormBaseElement
  longitudeInput: KEFormBaseElement
  otherElements: KEFormBaseElement[]
}

function AddressMapContent({element, latitudeInput, longitudeInput, otherElements}: ContentProps) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const {checkGeoPermission, requestGeoPermission, getCurrentGeoLocation} = useKeForm().additionalCallbacks
  const [lat, lon] = [latitudeInput, longitudeInput].map(({value}) => getElementValue(value))
  const sheet = useModalSheet()
  // The starting point needs both values. An empty text must not reach Number, which would turn it
  // into 0 and put the map at a real but wrong place.
  const {coords, inputValue, items, isLoading, ...address} = useAddressMap(
    element,
    lat && lon ? {lat: Number(lat), lon: Number(lon)} : undefined,
    sheet.isVisible,
  )
  // The coordinates decide only the first zoom; later changes come through setZoom.
  const [zoom, setZoom] = useState(coords ? DEFAULT_ZOOM : INITIAL_ZOOM)
  // The position button doesn't locate the phone directly: it starts the permission check, and
  // MapPermissions calls locatePhone through onCurrentLocationRequest.
  const prompt = useRef<MapPermissionsHandle>(null)

  useHiddenInput(latitudeInput, coords?.lat)
  useHiddenInput(longitudeInput, coords?.lon)

  function locatePhone() {
    // Taken before the request, as the phone may answer late. If another place has been chosen by
    // then, the answer is dropped, zoom included, and doesn't overwrite that choice.
    const place = address.watchPlace()
    getCurrentGeoLocation(({coords: {latitude, longitude}}) => {
      if (!place.isCurrent()) return
      address.setCoords({lat: latitude, lon: longitude})
      setZoom(DEFAULT_ZOOM)
    }, noop)
  }

  // The field in the panel only opens the sheet, so both get the same text, placeholder and
  // loading state and look like one input.
  const search = {value: inputValue, placeholder: element.inputPlaceholder, isLoading}
  return (
    <>
      <View style={styles.map}>
        <GeoMap
          testID="keform_map"
          center={coords ?? MOSCOW_CENTER_COORDS}
          zoom={zoom}
          onCameraPositionEndChange={camera => {
            // The zoom is a controlled value: unless the user's own zoom is stored, the next
            // drawing would hand the map the old one. The camera's point lies under the pin, so it
            // becomes the chosen place.
            setZoom(camera.zoom)
            address.setCoords(camera.point)
          }}
        />
        <View style={styles.pinLayer}>
          <Picture
            source={R.images.pinRegistration}
            tintColor={colors.zelkoBrand}
            resizeMode="contain"
            style={styles.pin}
          />
        </View>
        <ZoomBlock zoom={zoom} setZoom={setZoom}>
          <UserPositionButton onPress={() => prompt.current?.checkPermissions()} />
        </ZoomBlock>
        <MapPermissions
          ref={prompt}
          routeName="ke_forms"
          checkPermissionsBehaviour={
            coords ? CheckPermissionsBehaviour.ONLY_BY_USER_REQUEST : CheckPermissionsBehaviour.DEFAULT
          }
          checkGeoPermission={checkGeoPermission}
          requestGeoPermission={requestGeoPermission}
          onCurrentLocationRequest={locatePhone}
        />
      </View>

      <View style={styles.panel}>
        <ElementList elements={otherElements} />
        <FakeSuggestInput {...search} style={styles.field} onPress={sheet.open} />
        <SuggestModal
          {...search}
          sheet={sheet}
          items={items}
          reload={address.reload}
          closesOnSelect
          onChangeText={address.type}
          onSelect={item => {
            // A suggestion is passed on as an address, not as a point. The zoom is set here
            // because the map may still be at the wide view.
            address.setCoordsByAddress(item.address)
            setZoom(DEFAULT_ZOOM)
          }}
        />
      </View>
    </>
  )
}

/** Carries a coordinate to the server. */
function useHiddenInput(element: KEFormBaseElement, coordinate?: number) {
  // A coordinate of 56 is stored as "56", 0 as "0", and a missing one as an empty text, so an
  // earlier value doesn't linger. The layout effect writes it before the new drawing is painted.
  const {setText} = useTextField(element)
  useLayoutEffect(() => setText(String(coordinate ?? '')), [setText, coordinate])
}

/**
 * The pin's layer covers the whole map, so it has to let touches through or the map could not be
 * dragged.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, shadows, spaces}}) => ({
  bare: {padding: spaces[6]},
  // It reaches under the panel's round corners.
  map: {flex: 1, marginBottom: -radii.xl},
  pinLayer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  pin: {width: PIN_SIZE, height: PIN_SIZE},
  panel: {
    padding: spaces[6],
    borderTopLeftRadius: radii.xl,
    borderTopRightRadius: radii.xl,
    backgroundColor: colors.g100,
    ...shadows.cardL,
  },
  field: {marginTop: spaces[4]},
}))
