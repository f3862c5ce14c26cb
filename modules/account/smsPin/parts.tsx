/*
 * Gives the steps of an SMS confirmation their common parts: a scrolling column with texts, a
 * field that shows its refusal, and a link to support. They keep no state of their own: the value,
 * the error and the disabled flag come from the step that uses them.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import type {PropsWithChildren} from 'react'
import {Pressable, ScrollView, StyleSheet, View} from 'react-native'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {
  CustomActivityIndicator,
  Input,
  type InputProps,
  KeyboardAvoidingView,
  Text,
  Typography,
} from '~/shared/ui/uikit-rke'
import {DEFAULT_BORDER_RADIUS} from '~/shared/ui/uikit-rke/styles/constants'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {SmsPinAnalytics, type SmsPinPage} from './SmsPinAnalytics'

// What the steps of a confirmation by SMS are made of.

export function StepColumn({title, text, children}: PropsWithChildren<{title?: string; text: string}>) {
  // With 'handled', a tap on a button or link inside works while the keyboard is open, and doesn't
  // just close it. The hook may be called within the JSX because this return is reached on every
  // render.
  return (
    <KeyboardAvoidingView behavior="padding">
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={useEndAboveBar(styles.column)}>
        {!!title && <Text style={styles.title}>{title}</Text>}
        <Text style={styles.text}>{text}</Text>
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  )
}

/** While it is disabled, a spinner covers it. */
export function StepField({error, ...input}: InputProps & {error?: string | null}) {
  // The frame, the text colour and the message all hang on the same test of the error, so they
  // change together. An empty string counts as no error, and the !! keeps it from being rendered
  // as a bare string in the View.
  return (
    <View style={styles.field}>
      <View>
        <Input
          {...input}
          style={[styles.frame, !!error && styles.refusedFrame]}
          textStyle={[styles.typed, !!error && styles.refused]}
        />
        {input.disabled && (
          <CustomActivityIndicator transparent size="small" color="grey" style={styles.cover} />
        )}
      </View>
      {!!error && (
        <Text testID="step_error" style={[Typography.caption.m.regular, styles.refused]}>
          {error}
        </Text>
      )}
    </View>
  )
}

/**
 * The page goes to analytics only and has no say in where the link leads.
 */
export function LostAccessLink({page}: {page: SmsPinPage}) {
  function openSupport() {
    SmsPinAnalytics.SmsVerificationLostAccessClick(page)
    rkeNavigation.goTo(NAVIGATION.SupportChat, {})
  }

  return (
    <Pressable role="link" style={styles.link} onPress={openSupport}>
      <Text style={styles.linkText}>Потерял доступ к этому телефону</Text>
    </Pressable>
  )
}

/**
 * The frame has its border from the start, though transparent: a refusal then only recolours it,
 * and the field doesn't change its size.
 */
const styles = StyleSheet.create({
  column: {gap: 16, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 16},
  title: Typography.title.l.bold,
  text: {...Typography.body.l.regular, color: Tokens.color.g500},
  field: {gap: 8},
  frame: {borderWidth: 1, borderColor: 'transparent'},
  typed: Typography.body.l.regular,
  refusedFrame: {borderColor: Tokens.color.error300},
  refused: {color: Tokens.color.error300},
  cover: {borderRadius: DEFAULT_BORDER_RADIUS, backgroundColor: 'rgba(0, 0, 0, 0.1)'},
  link: {alignSelf: 'center', padding: 8},
  linkText: {textAlign: 'center', textDecorationLine: 'underline'},
})
