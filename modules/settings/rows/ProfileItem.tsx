/*
 * Draws one row of profile data as a column of title, value and status. The value wins over the
 * placeholder, and the status block appears only when it has a text or an icon. Whether a press
 * handler is given decides if that column is wrapped in a touchable with a chevron or in a plain
 * view.
 */
import {located} from '@vandro/utils'
import {View} from 'react-native'
import type {ProfileItemRecord} from '~/entities/ke-profile-entity'
import {TOKENS} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {NativeTouchable, Text} from '~/shared/ui/uikit-rke'
import {rowStyles as styles} from './rowStyles'
import {StatusIcon} from './StatusIcon'

const NUMBER_OF_LINES_COLLAPSED = 3
/**
 * Stands for "no limit": numberOfLines gets a number in both cases, and no real value comes near
 * this many lines.
 */
const NUMBER_OF_LINES_UNLIMITED = 9999
const PROFILE_ITEM_TEXT_ACCESSIBILITY_LABEL_PREFIX = 'text_'
const PROFILE_ITEM_HINT_ACCESSIBILITY_LABEL_PREFIX = 'hint_'

interface Props extends Pick<ProfileItemRecord, 'code' | 'text' | 'placeholder' | 'status'> {
  title?: string
  /** Cuts a long value short. */
  collapse?: boolean
  /**
   * Without it the row can't be pressed and has no chevron.
   */
  onClick?: () => void
}

/** A row with a title, a value or the hint in its place, and a moderation status. */
export function ProfileItem({code, title = '', text, placeholder, status, collapse, onClick}: Props) {
  // Built once for both wrappers below, so a row looks the same whether or not it can be pressed.
  // An empty text counts as missing and gives way to the placeholder; with neither, only the title
  // and the status remain.
  const column = (
    <View style={styles.wholeViewContainer}>
      <View style={styles.headerContainer}>
        <Text style={styles.title}>{title}</Text>
      </View>
      {text ? (
        <Text
          {...located(PROFILE_ITEM_TEXT_ACCESSIBILITY_LABEL_PREFIX + code)}
          numberOfLines={collapse ? NUMBER_OF_LINES_COLLAPSED : NUMBER_OF_LINES_UNLIMITED}
          style={styles.text}
        >
          {text}
        </Text>
      ) : (
        !!placeholder && (
          <Text {...located(PROFILE_ITEM_HINT_ACCESSIBILITY_LABEL_PREFIX + code)} style={styles.hint}>
            {placeholder}
          </Text>
        )
      )}
      {!!(status?.text || status?.icon) && (
        <View style={styles.moderationContainer}>
          {!!status.text && (
            <Text textColor={status.textHexColor} style={styles.moderationText}>
              {status.text}
            </Text>
          )}
          <StatusIcon variant="item" iconName={status.icon} />
        </View>
      )}
    </View>
  )

  if (!onClick) return <View style={styles.container}>{column}</View>
  return (
    <NativeTouchable testID={`settings_item_${code}`} style={styles.container} onPress={onClick}>
      {column}
      <RowChevron />
    </NativeTouchable>
  )
}

/**
 * Exported so that other rows can end in the same chevron.
 */
export function RowChevron() {
  return <Icon24ChevronRight color={TOKENS.colors.g500} style={styles.chevron} />
}
