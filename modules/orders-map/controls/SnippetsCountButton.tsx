/*
 * Renders a floating button labelled with the number of orders and the matching Russian plural.
 * The count is derived in a jotai atom from the position list and the data map, so a change in
 * either is enough to update the label. The parent owns the loading flag and the press action.
 */
import {useDebounce} from '@vandro/hooks'
import {plural} from '@vandro/utils'
import {atom, useAtomValue} from 'jotai'
import {View} from 'react-native'
import {
  calculatePlacemarksCount,
  mapPlacemarksDataMapAtom,
  mapPlacemarksPositionListAtom,
} from '~/entities/ke-orders-entity'
import {Button, createStyleSheet, useButtonIconColor, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24List} from '~/shared/ui/uikit/icons'
import {floatingAboveSheet} from '../sizes'

/** The placemarks, which make the count, may come a moment after the list. */
const LOADER_LINGERS_MS = 200

const countAtom = atom(get =>
  calculatePlacemarksCount(get(mapPlacemarksPositionListAtom), get(mapPlacemarksDataMapAtom)),
)

/** Tells how many orders the map shows, and opens their list. */
export function SnippetsCountButton({isLoading, onPress}: {isLoading: boolean; onPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  const count = useAtomValue(countAtom)
  // Turns true with a delay of 0 when loading begins, and false only 200 ms after it ends. Joined
  // with isLoading, it keeps the loader up while late data settles into the count.
  const wasLoading = useDebounce(isLoading, isLoading ? 0 : LOADER_LINGERS_MS)
  const iconColor = useButtonIconColor('tertiary')
  return (
    <View style={styles.place}>
      <Button
        testID="snippets_count_button"
        size="s"
        variant="tertiary"
        leftIcon={<Icon24List color={iconColor} />}
        fullWidth={false}
        loading={isLoading || wasLoading}
        pressableWhileLoading
        onPress={onPress}
      >
        {`${count} ${plural(count, 'заказ', 'заказа', 'заказов')}`}
      </Button>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  place: {...floatingAboveSheet(theme), left: theme.spaces[4]},
}))
