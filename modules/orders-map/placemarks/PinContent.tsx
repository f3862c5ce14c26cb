/*
 * Draws a pin as a dot, or as a drop when it is active, with an optional label of one or two lines
 * above it. shownLabelOf settles whether there is a label, and getDescriptionWidth gives its
 * width. Placemarks uses the same estimate for the marker's anchor; the two must agree, or the dot
 * slides off its point.
 */
import {View} from 'react-native'
import type {PinPlacemark} from '~/entities/ke-orders-entity'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {ACTIVE_PIN_SIZE, type Description, getDescriptionWidth, PIN_SIZE, shownLabelOf} from './measures'

/** Without a record it is a plain dot. */
export function PinContent({data = {}}: {data?: Partial<PinPlacemark>}) {
  const styles = useStyleSheet(styleSheet)
  const {isActive = false} = data
  // Active wins over viewed, so an active pin that was seen before is filled with g500 and not
  // g450.
  const isViewed = !!data.isViewed && !isActive
  const label = shownLabelOf(data)
  return (
    <View style={{minWidth: label ? getDescriptionWidth(label) : PIN_SIZE}}>
      {label && <PlacemarkDescription description={label} isActive={isActive} isViewed={isViewed} />}
      <View
        style={[styles.dot, isActive && styles.drop, isViewed && styles.viewed, label && styles.underLabel]}
      />
    </View>
  )
}

function PlacemarkDescription({
  description,
  isActive,
  isViewed,
}: {
  description: Description
  isActive: boolean
  isViewed: boolean
}) {
  const styles = useStyleSheet(styleSheet)
  const {title, subtitle} = description
  const color = isActive ? 'g100' : isViewed ? 'g450' : 'g500'
  return (
    <View
      style={[styles.label, isActive && styles.activeLabel, {maxWidth: getDescriptionWidth(description)}]}
    >
      <Typography font="BodySSemiBold" color={color} numberOfLines={1}>
        {title}
      </Typography>
      {!!subtitle?.body && (
        <Typography font="BodyS" color={color} numberOfLines={1}>
          {!!subtitle.prefix && `${subtitle.prefix} `}
          <Typography font="BodySSemiBold" color={color}>
            {subtitle.body}
          </Typography>
          {subtitle.postfix}
        </Typography>
      )}
    </View>
  )
}

/**
 * The dot is turned by 45 degrees. That can't be seen on a circle, but it brings the drop's one
 * square corner, the bottom right, to the bottom as its tip. The radius of 8 is over half of the
 * 12 wide dot, so both sizes come out round.
 */
const styleSheet = createStyleSheet(({theme: {colors}}) => ({
  dot: {
    width: PIN_SIZE,
    height: PIN_SIZE,
    borderRadius: ACTIVE_PIN_SIZE / 2,
    backgroundColor: colors.g500,
    transform: [{rotate: '45deg'}],
  },
  drop: {width: ACTIVE_PIN_SIZE, height: ACTIVE_PIN_SIZE, borderBottomRightRadius: 0},
  viewed: {backgroundColor: colors.g450},
  underLabel: {marginLeft: 10, marginBottom: 4},
  label: {
    marginBottom: 4,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: colors.g100,
  },
  activeLabel: {backgroundColor: colors.g500},
}))
