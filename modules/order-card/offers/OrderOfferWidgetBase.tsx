// biome-ignore-all lint/suspicious/noArrayIndexKey: the server's texts may repeat, so each key takes its place too.
import {upperSnakeCaseToCamelCase} from '@vandro/utils'
import {tryOpenLink} from '@vandro/utils-rn'
import {View} from 'react-native'
import {formatDetailValue} from '~/modules/order-offers'
import {TouchableOpacity} from '~/platform/touch'
import {
  Button,
  type ButtonVariant,
  createStyleSheet,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {Icon, Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {BaseBlock} from '../card/BaseBlock'

/**
 * A button with no style counts as `SECONDARY`. A style that is not a key here, an empty string
 * included, gives `undefined`, and the button then gets no variant from this table.
 */
const actionButtonStyleEnumToButtonVariant: Record<string, ButtonVariant> = {
  PRIMARY: 'primaryBrand',
  SECONDARY: 'secondary',
}

/**
 * `key` serves twice: it tells `formatDetailValue` which detail the value belongs to, and it goes
 * into the React key together with the place. `ZelkoStandardOffer` has no such key in its items
 * and passes the label, or an empty string.
 */
interface Detail {
  key: string
  label?: string | null
  value?: string | null
  /**
   * The name goes through `upperSnakeCaseToCamelCase` before `Icon` gets it, so it is expected in
   * upper snake case. Without a name no icon is drawn, and the texts start at the row's edge.
   */
  icon?: {name?: string | null} | null
}

/**
 * The common shape into which `SafeDealOffer` and `ZelkoStandardOffer` turn their different
 * answers. The first passes no buttons; the second wraps its flat list of items in a single block.
 */
export interface OrderOfferWidgetData {
  /**
   * An empty title is treated like a missing one and gives way to the default heading.
   */
  title?: string | null
  subtitle?: string | null
  detailsBlocks: readonly {title?: string | null; details?: readonly Detail[] | null}[]
  /**
   * A button opens its own `deeplink` and does not call `onInteract`, which belongs to the header
   * alone.
   */
  buttons?: readonly {text?: string | null; deeplink?: string | null; style?: string | null}[] | null
}

/** The conditions of the work, as the server has worked them out. */
export function OrderOfferWidgetBase({data, onInteract}: {data: OrderOfferWidgetData; onInteract(): void}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <BaseBlock>
      <TouchableOpacity
        testID="order_offer_widget_header"
        accessibilityRole="button"
        style={styles.row}
        onPress={onInteract}
      >
        <View style={styles.texts}>
          <Typography font="HeadingS" color="g500">
            {data.title || 'Условия работы'}
          </Typography>
          {!!data.subtitle && (
            <Typography font="BodyM" color="g450">
              {data.subtitle}
            </Typography>
          )}
        </View>
        <Icon24ChevronRight color={colors.g400} />
      </TouchableOpacity>
      {data.detailsBlocks.map(({title, details}, position) => (
        <View key={`${title}_${position}`} style={styles.details}>
          {details?.map(({key, label, value, icon}, place) => (
            <View key={`${key}_${place}`} style={styles.row}>
              {!!icon?.name && (
                <Icon name={upperSnakeCaseToCamelCase(icon.name)} size={24} color={colors.g400} />
              )}
              <View style={styles.texts}>
                <Typography font="BodyS" color="g450">
                  {label}
                </Typography>
                <Typography font="BodyM" color="g500">
                  {formatDetailValue(key, value)}
                </Typography>
              </View>
            </View>
          ))}
        </View>
      ))}
      {data.buttons?.map(({text, deeplink, style}, position) => (
        <Button
          key={`${text}_${position}`}
          size="s"
          variant={actionButtonStyleEnumToButtonVariant[style ?? 'SECONDARY']}
          onPress={() => tryOpenLink(deeplink)}
        >
          {text}
        </Button>
      ))}
    </BaseBlock>
  )
}

/**
 * `flex: 1` gives the texts all the width that the icon or the chevron leaves, so the chevron
 * stays at the right edge and a long text wraps.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[3]},
  texts: {flex: 1},
  details: {gap: spaces[3]},
}))
