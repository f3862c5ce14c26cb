/*
 * Switches the onboarding between its two faces, starting with the one for those who look for
 * work. The secondary button of each face flips the flag to the other.
 */
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {LayoutAnimationConfig} from 'react-native-reanimated'
import {ClientOnboarding} from './ClientOnboarding'
import {PrepOnboarding, type PrepOnboardingActions} from './PrepOnboarding'

type Props = PrepOnboardingActions & {goToClientApp(): void}

export function AuthOnboardingSwitcher({goToClientApp, ...prepActions}: Props) {
  const [isForClient, setForClient] = useState(false)
  return (
    // When the whole screen goes, its face must not slide out over the next one.
    <LayoutAnimationConfig skipExiting>
      <View style={styles.stage}>
        {isForClient ? (
          <ClientOnboarding goToApp={goToClientApp} onSecondaryButtonClick={() => setForClient(false)} />
        ) : (
          <PrepOnboarding {...prepActions} onSecondaryButtonClick={() => setForClient(true)} />
        )}
      </View>
    </LayoutAnimationConfig>
  )
}

/**
 * A face slides in and out past the edges, so the stage clips it, and its flex gives the
 * absolutely placed faces an area to fill.
 */
const styles = StyleSheet.create({stage: {flex: 1, overflow: 'hidden'}})
