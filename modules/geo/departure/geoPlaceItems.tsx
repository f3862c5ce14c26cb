/*
 * Draws a place in the two forms the departure editor needs: a pressable row for suggestions and
 * search results, and a chip with a remove button for a chosen place. Both take their picture from
 * `PlacePicture`, which shows metro markers or a pin.
 */
import {StyleSheet, View} from 'react-native'
import {InputChip, MetroGroup, TOKENS, Typography} from '~/shared/ui/uikit'
import {getMetroItemDataByColor} from '~/shared/ui/uikit/components/MetroGroup/metroMarkers'
import {Icon16PinMapSolid, Icon24Check} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'
import {type GeoPlace, getLineColorsFromGeoPlace, getNameAndSubtitleFromGeoPlace} from './GeoPlace'

const SUGGESTED_GEO_PLACE_NAME_LOCATOR = 'suggested_geo_place_name'

interface RowProps {
  geoPlace: GeoPlace
  selected?: boolean
  onClick(): void
}

/**
 * A selected row gets a paler name and a check mark but stays pressable.
 */
export function SuggestedGeoPlaceItem({geoPlace, selected, onClick}: RowProps) {
  const {name, subtitle} = getNameAndSubtitleFromGeoPlace(geoPlace)
  return (
    <NativeTouchable style={styles.row} onPress={onClick}>
      <View style={styles.picture}>
        <PlacePicture geoPlace={geoPlace} />
      </View>
      <View style={styles.texts}>
        <Typography font="BodyL" color={selected ? 'g400' : 'g500'} testID={SUGGESTED_GEO_PLACE_NAME_LOCATOR}>
          {name}
        </Typography>
        {subtitle !== '' && (
          <Typography font="BodyS" color="g400">
            {subtitle}
          </Typography>
        )}
      </View>
      {selected && <Icon24Check color={TOKENS.colors.g450} />}
    </NativeTouchable>
  )
}

/**
 * Shows the bare name without the title, so a row reading "район Арбат" becomes the chip "Арбат".
 */
export const SelectedGeoPlaceItem = ({geoPlace, onPress}: {geoPlace: GeoPlace; onPress(): void}) => (
  <InputChip testID="selected_geo_place" iconLeft={<PlacePicture geoPlace={geoPlace} />} onClose={onPress}>
    {geoPlace.name}
  </InputChip>
)

/**
 * The test is on the colours, not the type: a metro station without any line colour gets the pin
 * too.
 */
function PlacePicture({geoPlace}: {geoPlace: GeoPlace}) {
  const lines = getLineColorsFromGeoPlace(geoPlace)
  return lines.length > 0 ? (
    <MetroGroup data={getMetroItemDataByColor(lines)} />
  ) : (
    <Icon16PinMapSolid color={TOKENS.colors.g450} />
  )
}

/**
 * The fixed picture box keeps names aligned whether markers or a pin are drawn, and `flex: 1` on
 * the texts pushes the check mark to the right edge.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12},
  picture: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center'},
  texts: {flex: 1},
})
