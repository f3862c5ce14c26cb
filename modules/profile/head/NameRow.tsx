/*
 * Shows the specialist's name with a pencil that leads to its editor. The text comes from the
 * head's props through getName, while the record to edit comes from the loaded profile info, so
 * the name can be visible before it can be edited.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {StyleSheet, View} from 'react-native'
import {EDIT_NAME_CODE, ProfileHeadInfoAnalytics, useProfileInfo} from '~/entities/ke-profile-entity'
import {Icon24Pencil} from '~/shared/ui/uikit/icons'
import {DEFAULT_HIT_SLOP, NativeTouchable, Text, Typography} from '~/shared/ui/uikit-rke'
import {getName, type Moderation} from './headRules'

interface Props {
  fullName?: string | null
  moderations?: Moderation[] | null
}

export function NameRow({fullName, moderations}: Props) {
  const {profileInfo} = useProfileInfo()

  function edit() {
    ProfileHeadInfoAnalytics.ProfileFullNameChangeClick()
    const item = profileInfo?.items?.find(({code}) => code === EDIT_NAME_CODE)
    // Until the contacts have loaded, a tap is only counted.
    if (!item) return
    // The editor gets the whole item, not just the name. A successful save is counted through
    // onSuccess, separately from the tap.
    rkeNavigation.goTo(NAVIGATION.ProfileInfoEdit, {
      item,
      onSuccess: ProfileHeadInfoAnalytics.ProfileFullNameChangeSubmit,
    })
  }

  return (
    <View style={styles.row}>
      <Text style={styles.name}>{getName(fullName, moderations)}</Text>
      <NativeTouchable
        accessibilityLabel="Изменить имя"
        hitSlop={DEFAULT_HIT_SLOP}
        style={styles.edit}
        onPress={edit}
      >
        <Icon24Pencil />
      </NativeTouchable>
    </View>
  )
}

/**
 * The width limit keeps room for the pencil, which stays at the top when a long name wraps.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', marginTop: 24},
  name: {...Typography.title.l.bold, maxWidth: '85%'},
  edit: {padding: 4},
})
