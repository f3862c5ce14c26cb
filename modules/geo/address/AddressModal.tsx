/*
 * Draws the sheet in which an address is chosen, by moving the map or by picking a suggestion, and
 * then saved. useAddressPin owns the point, the text and the map's ref; its text feeds the
 * suggestions, and a picked entry goes back to it. Saving first asks the pin whether it has a
 * point, and only then starts useSaveAddress, which reads that point through chosenPoint and
 * closes the sheet through onClose.
 */
import {useQuery} from '@tanstack/react-query'
import {useIsScreenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {noop} from '@vandro/utils'
import {IS_ANDROID, useIsCrampedByKeyboard, useKeyboardHeight} from '@vandro/utils-rn'
import {useEffect, useRef, useState} from 'react'
import {type TextInput, View} from 'react-native'
import {askToChooseAddress, GeoService, type HintPlace, PureMap} from '~/entities/geo'
import {textField} from '~/platform/textField'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {
  ActionsBar,
  ModalShutter,
  ModalShutterContainerHeight,
  NativeSearchBarType,
  NewNativeSearchBar,
} from '~/shared/ui/uikit-rke'
import type {PrepGeoSettingsCode} from '../settings/GeoSettingsScreenData'
import {GeoSettingsHintPlaces} from '../settings/GeoSettingsService'
import {GeoplaceMarker, ZoomBlock} from './mapControls'
import {SuggestionsList} from './SuggestionsList'
import {type AddressStart, useAddressPin} from './useAddressPin'
import {useSaveAddress} from './useSaveAddress'

/** With the space around it. */
const SAVE_BUTTON_HEIGHT = 72

interface Props extends AddressStart {
  title: string
  code: PrepGeoSettingsCode
  onClose(): void
}

/** The choice of one address: the pin stands still and the map moves under it. */
export function AddressModal(props: Props) {
  const {isVisible, title, code, initialAddress, onClose} = props
  const styles = useStyleSheet(stylesheet)
  const {spaces} = useTheme()
  const field = useRef<TextInput>(null)
  const keyboardHeight = useKeyboardHeight()
  const isCramped = useIsCrampedByKeyboard()
  // While a push has another screen in front, the sheet's map is taken away. The next map doesn't know where the last one
  // stood, so the pin starts anew with it.
  const isCovered = useIsScreenCovered(isVisible)
  const pin = useAddressPin({...props, isVisible: isVisible && !isCovered})
  // The text changes also when the pin is named after a move of the map, so suggestions are
  // fetched then too and not just while typing.
  const suggestions = useSuggestions(pin.text)
  // Undefined until it has loaded; spread into SuggestionsList it then adds nothing, and the
  // list's own empty defaults stand in.
  const {data: hintPlaces} = useQuery(GeoSettingsHintPlaces)
  // Gets the plain isVisible, unlike the pin: a covered sheet still counts as shown, so a save
  // that ends meanwhile can close it.
  const {onClickSave, isSaving} = useSaveAddress({
    id: initialAddress?.id,
    code,
    isVisible,
    chosenPoint: pin.chosenPoint,
    onClose,
  })

  // The search must be under way before the field loses its focus. Otherwise the pin would take
  // the loss for abandoned typing and look up the address beneath it instead.
  function onSelectHandler(entry: HintPlace) {
    pin.choose(entry)
    field.current?.blur()
  }

  // Typed text alone marks no point, so the press then asks for a choice and saves nothing. While
  // a picked entry is still being located there is no such question: the save waits for its point.
  function onSavePress() {
    if (pin.hasNoPoint()) askToChooseAddress()
    else onClickSave()
  }

  // Where the keyboard leaves little room the save button is dropped, and the list then allows for
  // the keyboard alone: with a keyboard of 300 its covered height is 300, otherwise 372.
  return (
    <ModalShutter
      testId="address_modal"
      title={title}
      isVisible={isVisible}
      height={ModalShutterContainerHeight.MIDDLE}
      isFullHeightContent
      scrollContent
      scrollEnabled={false}
      contentStyles={styles.content}
      footerAbsolutePosition
      footer={
        !isCramped && (
          <View {...textField.keepsFocus} style={styles.footerRow}>
            <ActionsBar
              acceptConfig={{title: 'Сохранить', isLoading: isSaving, onClick: onSavePress}}
              isGradientEnabled={false}
              keyboardVerticalOffset={IS_ANDROID ? 0 : spaces[3]}
              wrapperStyles={styles.footer}
              isSafeAreaEnabled={false}
            />
          </View>
        )
      }
      onClose={onClose}
    >
      <View style={styles.content}>
        <PureMap
          ref={pin.map}
          testID="address_modal_map"
          onCameraPositionChange={pin.onCameraPositionChange}
        />
        <GeoplaceMarker />
        <ZoomBlock mapRef={pin.map} onLocated={pin.moveTo} />
        {pin.isSearchActive && (
          <SuggestionsList
            {...hintPlaces}
            suggestions={suggestions}
            coveredHeight={keyboardHeight + (isCramped ? 0 : SAVE_BUTTON_HEIGHT)}
            onSelect={onSelectHandler}
          />
        )}
        <NewNativeSearchBar
          type={NativeSearchBarType.LARGE}
          placeholderText="Улица и номер дома"
          style={styles.search}
          textInputRef={field}
          value={pin.text}
          onChangeText={pin.type}
          onActiveStateChanged={pin.setSearchActive}
        />
      </View>
    </ModalShutter>
  )
}

/** A failure, which the service logs, leaves the former ones. */
function useSuggestions(text: string) {
  const [suggestions, setSuggestions] = useState<HintPlace[]>([])
  // Answers may come out of order. A new text first runs the cleanup of the effect before it, so a
  // late answer for "Тве" can't replace the one for "Тверская". The request itself goes on; just
  // its answer is dropped.
  useEffect(() => {
    let isNewest = true
    GeoService.getSuggestions(text).then(found => {
      if (isNewest)
        setSuggestions(found.map(({value, displayName}) => ({address: value, location: displayName})))
    }, noop)
    return () => {
      isNewest = false
    }
  }, [text])
  return suggestions
}

const stylesheet = createStyleSheet(({theme: {spaces}}) => ({
  content: {flex: 1, paddingBottom: 0},
  footer: {paddingBottom: IS_ANDROID ? 0 : spaces[3]},
  footerRow: {flex: 1, flexDirection: 'row'},
  search: {position: 'absolute', top: 24, left: 20, right: 20, borderRadius: 8},
}))
