/*
 * Opens a window described by the server when the stored count of app openings is a multiple of
 * the frequency in the profile. The profile supplies both the content and the frequency, the
 * effect reads the count, and `isDue` alone decides whether the window is visible. Closing or
 * accepting lowers `isDue` again.
 */
import {getOpenCount} from '@vandro/ke-common/storage/openCount'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {useEffect, useState} from 'react'
import {StyleSheet} from 'react-native'
import {profileAtom} from '~/entities/ke-profile-entity'
import {ActionsBar} from '~/shared/ui/uikit-rke/actionsBar/ActionsBar'
import {CompoundView} from '~/shared/ui/uikit-rke/compound/CompoundView'
import {ModalShutter} from '~/shared/ui/uikit-rke/sheets/shutter/ModalShutter'
import {INDENTS} from '~/shared/ui/uikit-rke/styles/INDENTS'

/** The window that the server wants shown on every so many starts of the app. */
export function StartModal() {
  const profile = useAtomValue(profileAtom)
  // What a stored profile says may be out of date, its frequency too.
  const modal = profile?.updatedFromBackend ? profile.start_modal : undefined
  // Without a frequency from the server the divisor is 1, which makes any count due.
  const frequency = modal ? (modal.frequency_of_occurrence ?? 1) : undefined
  const [isDue, setDue] = useState(false)

  useEffect(() => {
    // Zero stops here as well as undefined: a remainder by 0 is NaN, so no count could ever be
    // due.
    if (!frequency) return
    // With a frequency of 3, counts 3 and 6 leave 0 and open the window, while 4 leaves 1 and does
    // not. If the count cannot be read, `noop` takes the failure and the window stays hidden.
    getOpenCount().then(count => count % frequency === 0 && setDue(true), noop)
  }, [frequency])

  if (!modal) return null
  const {title, blocks, button} = modal

  function accept() {
    // Any action but the two below just closes the window.
    setDue(false)
    if (button?.action === 'bill') rkeNavigation.goTo(NAVIGATION.FillUpBalance)
    if (button?.action === 'zubs') rkeNavigation.goTo(NAVIGATION.ProfileSubscriptions, {})
  }

  return (
    <ModalShutter
      isVisible={isDue}
      title={title}
      footer={
        button && (
          <ActionsBar isSafeAreaEnabled={false} acceptConfig={{title: button.text, onClick: accept}} />
        )
      }
      onClose={() => setDue(false)}
    >
      {blocks?.map((block, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a block has nothing but its place.
        <CompoundView key={position} block={block} style={styles.block} />
      ))}
    </ModalShutter>
  )
}

const styles = StyleSheet.create({block: {marginHorizontal: INDENTS.NEW_PADDING}})
