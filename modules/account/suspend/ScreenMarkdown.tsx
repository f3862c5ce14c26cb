import type {PropsWithChildren, ReactNode} from 'react'
import {ScrollView, View} from 'react-native'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {GlobalStyles, NativeButton, Typography as TextStyles} from '~/shared/ui/uikit-rke'

interface Props extends PropsWithChildren {
  title?: string
  text?: string
  /** Stands above the title. */
  tip?: ReactNode
  button?: {text: string}
  onSubmit(): void
  /** Until a choice is made that the button would send. */
  isDisabled?: boolean
  /** The button shows dots, and still takes presses. */
  isSubmitting?: boolean
}

/** A page of plain text under a large title, with a confirm button that stays at the bottom. */
export function ScreenMarkdown({
  title,
  text,
  tip,
  button,
  onSubmit,
  isDisabled,
  isSubmitting,
  children,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={GlobalStyles.flex1}>
      <ScrollView contentContainerStyle={styles.content}>
        {tip}
        {!!title && (
          <Typography testID="suspend_title" font="HeadingM" style={styles.title}>
            {title}
          </Typography>
        )}
        {!!text && (
          <Typography testID="suspend_description" style={styles.text}>
            {text}
          </Typography>
        )}
        {children}
        {!button && <BottomFrame />}
      </ScrollView>
      {!!button && (
        <BottomFrame style={styles.bar}>
          <NativeButton
            testID="confirm_button"
            stretch
            text={button.text}
            disabled={isDisabled}
            isLoading={isSubmitting}
            buttonStyle={styles.button}
            labelStyle={[styles.label, isDisabled && styles.disabledLabel]}
            onPress={() => onSubmit()}
          />
        </BottomFrame>
      )}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors}}) => ({
  content: {paddingHorizontal: 16, paddingBottom: 16},
  title: {marginTop: 32},
  text: {marginTop: 26},
  bar: {
    padding: 16,
    backgroundColor: colors.g100,
    boxShadow: '0px -4px 16px rgba(24, 24, 24, 0.08)',
  },
  button: {backgroundColor: colors.g280},
  label: {...TextStyles.button.m.medium, color: colors.g500},
  disabledLabel: {color: colors.g450},
}))
