/*
 * Draws the block of chosen services: a heading with an add action, the tags, the notices and a
 * switch. It keeps no state of its own. Taps go out through the callbacks, and the block changes
 * only when new `services` come in.
 */
import {upperFirst} from '@vandro/utils'
import {StyleSheet, View} from 'react-native'
import {Divider, Typography} from '~/shared/ui/uikit'
import {Switch, Tag} from '~/shared/ui/uikit-rke'
import type {SubscriptionServicesData} from './packageRecords'
import {
  getSubscriptionsIconByCode,
  SUBSCRIPTIONS_HORIZONTAL_PADDING,
  SubscriptionLabel,
} from './SubscriptionLabel'

interface Props {
  services: SubscriptionServicesData
  onActionPress(): void
  /**
   * Reports only the id. The tag stays on the screen until the owner passes a `selected` list
   * without it.
   */
  onRemoveTag(id: number): void
  /**
   * Carries no new value, so the owner has to work it out from `remoteToggle.on`.
   */
  onRemoteTogglePress(): void
}

/** What a package will cover. */
export function SubscriptionServices({services, onActionPress, onRemoveTag, onRemoteTogglePress}: Props) {
  // The add action, the labels and the switch are left out when their data is missing. Labels are
  // keyed by their text, so the texts within one list need to differ.
  const {title, addActionText, selected, labels, remoteToggle} = services
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Typography font="HeadingXS" style={styles.wide}>
          {title}
        </Typography>
        {!!addActionText && (
          <Typography font="BodyL" color="blue500" role="button" onPress={onActionPress}>
            {addActionText}
          </Typography>
        )}
      </View>
      <View style={styles.tags}>
        {selected.map(({id, name, icon, removable}) => (
          <Tag
            key={id}
            id={id}
            name={upperFirst(name)}
            icon={getSubscriptionsIconByCode(icon)}
            removable={removable}
            onRemovePress={onRemoveTag}
          />
        ))}
      </View>
      <Divider />
      {labels?.map(label => (
        <SubscriptionLabel key={label.text} {...label} />
      ))}
      {!!remoteToggle && (
        <View style={[styles.row, styles.toggle]}>
          <View style={styles.wide}>
            <Typography font="BodyL">{remoteToggle.title}</Typography>
            <Typography font="BodyMCompact" color="g450">
              {remoteToggle.subtitle}
            </Typography>
          </View>
          <Switch value={remoteToggle.on} onValueChange={onRemoteTogglePress} />
        </View>
      )}
    </View>
  )
}

/**
 * `wide` takes the free width of a row, which moves the add action and the switch to its far end.
 */
const styles = StyleSheet.create({
  block: {marginTop: 22, marginHorizontal: SUBSCRIPTIONS_HORIZONTAL_PADDING},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12},
  wide: {flex: 1},
  tags: {flexDirection: 'row', flexWrap: 'wrap', marginVertical: 8},
  toggle: {marginTop: 16},
})
