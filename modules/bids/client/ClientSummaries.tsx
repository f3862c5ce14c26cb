/*
 * Lists short facts about a client, each as an optional icon beside a title and a lighter
 * description. The server's colour theme picks the icon's colour, and the large flag changes the
 * text size and the icon's position together.
 */
import {StyleSheet, View} from 'react-native'
import type {ClientSummary} from '~/entities/order'
import {LegacyIcon, type LegacyIconProps, Typography} from '~/shared/ui/uikit'

/**
 * A theme that is missing or not listed here falls back to g400 where the icon is drawn, so a new
 * theme needs no change to keep working.
 */
const ICON_COLORS: Record<string, LegacyIconProps['color']> = {
  RED: 'error500',
  GREEN: 'success500',
  YELLOW: 'warning500',
}

interface Props {
  summaries?: ClientSummary[]
  large?: boolean
}

/**
 * A space is added only between two texts that both exist: "Отзывы" and "12" read "Отзывы 12",
 * while a title alone gets no trailing space.
 */
export function ClientSummaries({summaries, large}: Props) {
  if (!summaries?.length) return null
  return (
    <View style={styles.list}>
      {summaries.map(({title, description, colorTheme = '', iconUrl}, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two lines may have one title.
        <View key={`${title}${index}`} style={styles.line}>
          {!!iconUrl && (
            <LegacyIcon
              source={{uri: iconUrl}}
              size={16}
              color={ICON_COLORS[colorTheme] ?? 'g400'}
              style={large && styles.lowerIcon}
            />
          )}
          <Typography font={large ? 'BodyM' : 'BodyS'} color="g400" style={styles.text}>
            {title && description ? `${title} ` : title}
            <Typography font="inherit" color="g500">
              {description}
            </Typography>
          </Typography>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  list: {gap: 8},
  line: {flexDirection: 'row', gap: 8},
  lowerIcon: {marginTop: 3},
  text: {flex: 1},
})
