/*
 * Shows the balance as text and, when the profile has a refund link, a button that opens a menu
 * with the withdrawal. The amount, its smallest unit, the currency and the link come from separate
 * atoms, so the row follows each of them.
 */
import {openUrl} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {Pressable, View} from 'react-native'
import {
  minBalanceUnitAtom,
  profileAtom,
  profileCurrencyAtom,
  profileRefundLinkAtom,
} from '~/entities/ke-profile-entity'
import {Typography, useStyleSheet} from '~/shared/ui/uikit'
import {BottomMenu} from '~/shared/ui/uikit/components/BottomMenu'
import {Icon24ArrowRight, Icon24DotsHorizontal} from '~/shared/ui/uikit/icons'
import {cardStyles} from '../BalanceCard'
import {balanceText} from './balanceText'

/** The balance, with the menu that leads to withdrawing it. */
export function MyBalance() {
  const styles = useStyleSheet(cardStyles)
  // Without a profile the balance counts as 0. Digits past the second decimal are cut and not
  // rounded: 10.999 becomes 1099 kopecks, that is 10.99.
  const text = balanceText(
    useAtomValue(profileAtom)?.balance ?? 0,
    useAtomValue(minBalanceUnitAtom),
    useAtomValue(profileCurrencyAtom),
  )
  // Without a link neither the button nor the menu is mounted, and the amount has the row to
  // itself.
  const refundLink = useAtomValue(profileRefundLinkAtom)
  const [isMenuOpen, setIsMenuOpen] = useState(false)

  function withdraw(link: string) {
    // The menu is told to close before the link opens, so it is not still standing there when the
    // user comes back.
    setIsMenuOpen(false)
    void openUrl(link)
  }

  return (
    <View style={styles.header}>
      <Typography testID="my_balance" font="HeadingL" style={styles.grown}>
        {text}
      </Typography>
      {!!refundLink && (
        <>
          <Pressable
            testID="balance_menu"
            role="button"
            aria-label="Действия с балансом"
            style={styles.square}
            onPress={() => setIsMenuOpen(true)}
          >
            <Icon24DotsHorizontal />
          </Pressable>
          <BottomMenu
            isVisible={isMenuOpen}
            items={[
              {
                id: 'refund',
                title: 'Вывести деньги с баланса',
                leftComponent: <Icon24ArrowRight />,
                // The link is passed as an argument because inside this callback it is already
                // known to be non-empty.
                onPress: () => withdraw(refundLink),
              },
            ]}
            onClose={() => setIsMenuOpen(false)}
          />
        </>
      )}
    </View>
  )
}
