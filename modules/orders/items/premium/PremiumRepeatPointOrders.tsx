/*
 * Shows a one-line plate that leads to premium access, as long as a flag in storage doesn't say
 * that it was tapped. The flag is read once after mounting and decides whether the plate appears.
 * A tap reports the click, calls the owner, stores the flag and hides the plate.
 */
import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import {PremiumSubsSource} from '@vandro/analytics/features/PremiumSubsSource'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {noop} from '@vandro/utils'
import {useEffect, useState} from 'react'
import {createStyleSheet, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24ChevronRight, Icon24DiamondSolid} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'
import {BOARD_ITEMS_MARGIN} from '../../snippet/body/layout'
import {PremiumOffer} from './PremiumOffer'

const INTERACTED_KEY = 'PREMIUM_REPEAT_BOARD_POINT_INTERACTED_KEY'

const SOURCE = PremiumSubsSource.BOARD_REPEAT

interface Props {
  title?: string | null
  onPress(fromPage: PremiumSubsSource): void
}

/** A short reminder of premium access. After one tap it is never shown on this phone again. */
export function PremiumRepeatPointOrders({title, onPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // Hidden until the flag has been read, or a plate that was tapped before would appear for a
  // moment.
  const [isShown, setShown] = useState(false)

  useEffect(() => {
    // A store that can't be read leaves the reminder hidden.
    StorageService.get(INTERACTED_KEY).then(wasTapped => setShown(!wasTapped), noop)
  }, [])

  function open() {
    PremiumSubscriptionAnalytics.premiumEntryPointClick({from_page: SOURCE})
    onPress(SOURCE)
    // A failed write is swallowed: the plate still goes now, but a later mount that finds no flag
    // shows it again.
    StorageService.set(INTERACTED_KEY, true).catch(noop)
    setShown(false)
  }

  // PremiumOffer isn't mounted either, so a hidden plate can't be reported as seen.
  if (!isShown) return null
  return (
    <PremiumOffer fromPage={SOURCE} style={styles.plate}>
      <NativeTouchable style={styles.row} accessibilityRole="button" onPress={open}>
        <Icon24DiamondSolid color={colors.g500} style={styles.diamond} />
        <Typography font="HeadingXXS" style={styles.title}>
          {title}
        </Typography>
        <Icon24ChevronRight color={colors.g400} />
      </NativeTouchable>
    </PremiumOffer>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  plate: {
    marginBottom: BOARD_ITEMS_MARGIN,
    borderRadius: radii.l,
    overflow: 'hidden',
    backgroundColor: colors.g100,
  },
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[3], padding: spaces[4]},
  diamond: {alignSelf: 'flex-start'},
  title: {flex: 1},
}))
