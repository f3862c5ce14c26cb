/*
 * Renders legal texts from the server's HTML, either as a plain list or as rows that can ask for
 * consent. The rows keep no state: `consents` says which codes are checked or in error, and a
 * press goes back to it with the row's code. An error shows in three ways, as a shake, an invalid
 * checkbox and a toast.
 */
import compact from 'lodash/compact'
import {useEffect, useMemo} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import type {ComfortDisclaimer, ComfortModalInfo} from '~/entities/ke-profile-entity'
import {Html} from '~/platform/html'
import {Checkbox, Shake, showToast, TOKENS, useTheme} from '~/shared/ui/uikit'
import type {Consents} from './useDisclaimerCheckboxes'

interface ListProps extends Pick<ComfortModalInfo, 'disclaimers'> {
  largeLinks?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

/** Legal texts that ask for no consent. */
export function ComfortSubscriptionDisclaimer({disclaimers, largeLinks, containerStyle}: ListProps) {
  return (
    <View style={[styles.list, containerStyle]}>
      {compact(disclaimers).map(({text}) => (
        <LegalText key={text} html={text} largeLinks={largeLinks} />
      ))}
    </View>
  )
}

/**
 * The disclaimer's code is both the React key and the entry looked up in the two lists, so codes
 * must be unique within a tariff.
 */
export function ConsentRows({consents}: {consents: Consents}) {
  return consents.disclaimers.map(disclaimer => (
    <ConfirmModalComfortDisclaimer
      key={disclaimer.code}
      disclaimer={disclaimer}
      checked={consents.checkedDisclaimers.includes(disclaimer.code)}
      isError={consents.errorDisclaimers.includes(disclaimer.code)}
      onPress={() => consents.onPressDisclaimerCheckbox(disclaimer.code)}
    />
  ))
}

interface RowProps {
  disclaimer: ComfortDisclaimer
  checked: boolean
  isError: boolean
  onPress(): void
}

function ConfirmModalComfortDisclaimer({
  disclaimer: {code, text, hasCheckbox, errorText},
  checked,
  isError,
  onPress,
}: RowProps) {
  // The toast appears when the row turns to an error or its text changes. A row that merely stays
  // in error shows no new one, and without `errorText` only the shake and the checkbox tell of it.
  useEffect(() => {
    if (isError && errorText) showToast(errorText, {design: 'danger'})
  }, [isError, errorText])

  return (
    <Shake needShake={isError} style={styles.row}>
      <View style={styles.text}>
        <LegalText html={text} />
      </View>
      {hasCheckbox && (
        <Checkbox
          testID={`consent_${code}`}
          variant="primary"
          checked={checked}
          invalid={isError}
          onChange={onPress}
        />
      )}
    </Shake>
  )
}

function LegalText({html, largeLinks}: {html?: string | null; largeLinks?: boolean}) {
  const {colors, oldFonts} = useTheme()
  // Memoised so that `Html` gets the same style objects until the theme or link size changes.
  // Without `largeLinks` the spread adds nothing, and links differ from the text around them by
  // colour alone.
  const look = useMemo(
    () => ({
      baseStyle: {...oldFonts.BodyMCompact, color: colors.g450},
      tagsStyles: {
        a: {...(largeLinks && oldFonts.BodyL), color: colors.blue500, textDecorationLine: 'none' as const},
      },
      fonts: compact([oldFonts.BodyMCompact.fontFamily]),
    }),
    [colors, oldFonts, largeLinks],
  )
  // A missing text becomes an empty string, so the row keeps its place.
  return <Html html={html ?? ''} {...look} />
}

const GAP = TOKENS.spaces.m[3]

const styles = StyleSheet.create({
  list: {gap: GAP, paddingVertical: GAP},
  row: {flexDirection: 'row', gap: GAP},
  text: {flex: 1},
})
