/*
 * Shows the balance with any warning above it and, below, the way to choose where the money goes.
 * A chosen method looks like a filled field and a missing one becomes a button, but both call the
 * same handler. Nothing is stored here; everything is drawn from the history that is passed in.
 */
import {View} from 'react-native'
import {Button, createStyleSheet, Input, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24ChevronDown, Icon24Plus} from '~/shared/ui/uikit/icons'
import {MethodPicture} from '../payout/MethodPicture'
import {WarningMessageAlert} from '../WarningMessageAlert'
import type {BalanceHistory} from './useOffersHistory'

/** The amount that can be paid out, and the way to choose where to. */
export function BalanceWidget({
  history,
  onWithdrawPress,
}: {
  history: BalanceHistory
  onWithdrawPress(): void
}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // The block may be missing. The empty object then lets the names be read as undefined, so no
  // warning is drawn and the button is shown in place of the field.
  const {warningMessage, buttonText, selectedMethod: method} = history.withdrawalMethodBlock ?? {}
  // A null subtitle becomes undefined and a null title an empty string. Only a method of type CARD
  // has its picture tinted with a theme colour; for the others no tint is passed.
  return (
    <View style={styles.block}>
      <WarningMessageAlert inverted warningMessage={warningMessage} />
      <View style={styles.amount}>
        <Typography font="HeadingXS">{history.forWithdrawal?.blockLabel}</Typography>
        <Typography font="HeadingM" color="g500">
          {history.forWithdrawal?.balanceText}
        </Typography>
      </View>
      {method ? (
        <Input
          fake
          label={method.subtitle ?? undefined}
          value={method.title ?? ''}
          leading={
            !!method.iconLink && (
              <MethodPicture
                uri={method.iconLink}
                tintColor={method.type === 'CARD' ? colors.decorMono3 : undefined}
              />
            )
          }
          trailing={<Icon24ChevronDown color={colors.decorMono1} />}
          containerStyle={styles.field}
          onPress={onWithdrawPress}
        />
      ) : (
        <Button
          variant="primaryDark"
          size="m"
          rightIcon={<Icon24Plus color={colors.textInvertedPrimary} />}
          onPress={onWithdrawPress}
        >
          {buttonText}
        </Button>
      )}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  block: {gap: spaces[4]},
  amount: {gap: spaces[1]},
  field: {backgroundColor: colors.backgroundPrimary},
}))
