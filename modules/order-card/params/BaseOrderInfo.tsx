/*
 * Sorts an order's parameters into two kinds of row by their code: `orderDetails` becomes a titled
 * group of small lines, and anything else a notice. A line takes its look from the server's colour
 * and its text from a timestamp or a ready string. A notice takes its variant from its type, and
 * may carry an icon from the network and a button that follows a deep link.
 */
import {useAsTimePasses} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {useState} from 'react'
import {Image, StyleSheet} from 'react-native'
import {handleDeepLink} from '~/entities/deep-links'
import {
  ADDITIONAL_INFO_TYPES,
  type NoticeButton,
  type OrderDetailsItem,
  type OrderParam,
} from '~/entities/order'
import {alert} from '~/platform/alert'
import {InfoBlock, type InfoBlockProps, SmallTextRow, TextAction, useTheme} from '~/shared/ui/uikit'
import {Icon16Clock, Icon16ClockRefresh, Icon24Info} from '~/shared/ui/uikit/icons'
import {BaseBlock, BaseParamView} from '../card/BaseBlock'
import {getReadableDatetime} from './getReadableDatetime'

/** The server tells a line's state by a colour. */
const DEFAULT_COLOR = '#7D8089'
/**
 * The match is by exact string, so `#1bb577` in lower case would find nothing. A line without a
 * colour takes the default look; one with a colour that is not listed here is drawn with neither
 * colour nor icon.
 */
const LINE_LOOKS: Record<string, {color: 'g450' | 'success500'; Icon: typeof Icon16Clock}> = {
  [DEFAULT_COLOR]: {color: 'g450', Icon: Icon16Clock},
  '#1BB577': {color: 'success500', Icon: Icon16ClockRefresh},
}

/**
 * Premium notices share the look of success. A type that is not listed gives `undefined`, which
 * leaves the variant to `InfoBlock`.
 */
const NOTICE_VARIANTS: Record<string, InfoBlockProps['variant']> = {
  [ADDITIONAL_INFO_TYPES.INFO]: 'default',
  [ADDITIONAL_INFO_TYPES.WARN]: 'warning',
  [ADDITIONAL_INFO_TYPES.ERROR]: 'error',
  [ADDITIONAL_INFO_TYPES.SUCCESS]: 'success',
  [ADDITIONAL_INFO_TYPES.PREMIUM]: 'success',
}

/** The order's dates, and the notices about it. */
export function BaseOrderInfo({params}: {params: OrderParam[]}) {
  // Without this an empty list would still draw the block around nothing.
  if (params.length === 0) return null
  return (
    <BaseBlock>
      {params.map((param, position) => {
        // The position is part of the key because two parameters may have the same label.
        const key = `${param.label}_${position}`
        if (param.code !== 'orderDetails') return <Notice key={key} param={param} />
        return (
          <BaseParamView key={key} title={param.label}>
            {param.details?.subitems?.map((item, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a line has nothing but its place.
              <DetailsLine key={place} {...item} />
            ))}
          </BaseParamView>
        )
      })}
    </BaseBlock>
  )
}

function DetailsLine({text, color, type, timestamp, prefix}: OrderDetailsItem) {
  const {colors} = useTheme()
  // The hook gets a function, not a finished string, so that the text can be worked out again.
  // Only a `dateItem` with a timestamp is formatted as a date; a timestamp of 0 counts as missing,
  // and the line falls back to `text`, or to an empty string.
  const line = useAsTimePasses(() =>
    type === 'dateItem' && timestamp ? getReadableDatetime(prefix, timestamp) : (text ?? ''),
  )
  const look = LINE_LOOKS[color ?? DEFAULT_COLOR]
  return (
    <SmallTextRow
      selectable
      color={look?.color}
      leading={look && <look.Icon color={colors[look.color]} />}
      style={styles.line}
    >
      {line}
    </SmallTextRow>
  )
}

function Notice({param: {txt, details}}: {param: OrderParam}) {
  const dispatch = useAppDispatch()
  // Set when the picture fails to load, and not reset while the notice stays mounted: from then on
  // `Icon24Info` stands in its place.
  const [isIconBroken, setIsIconBroken] = useState(false)
  const {type = '', icon, button} = details ?? {}

  // A button is drawn even if it came without a link. Such a tap can lead nowhere, so the user
  // gets an alert and the log gets the button with the notice's text, to find the faulty notice
  // by.
  function followButton(pressed: NoticeButton) {
    if (pressed.link) return void dispatch(handleDeepLink(pressed.link))
    alert.show({title: 'К сожалению, что-то пошло не так'})
    logger.error(
      {msgData: {button: pressed, text: txt}, tags: [DomainEnum.KE_ORDER]},
      `${LogTags.Order} AdditionalInfoOrderParamView. Failed to handle button pressed. The link is missing.`,
    )
  }

  return (
    <InfoBlock
      variant={NOTICE_VARIANTS[type]}
      icon={
        icon && !isIconBroken ? (
          <Image
            source={{uri: icon.uri}}
            resizeMode="contain"
            style={styles.icon}
            onError={() => setIsIconBroken(true)}
          />
        ) : (
          <Icon24Info />
        )
      }
      action={button && <TextAction onPress={() => followButton(button)}>{button.text}</TextAction>}
    >
      {txt}
    </InfoBlock>
  )
}

/**
 * A picture from the network has no size of its own before it loads, so the icon needs both
 * dimensions here.
 */
const styles = StyleSheet.create({line: {marginTop: 8}, icon: {width: 24, height: 24}})
