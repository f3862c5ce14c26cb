import {located} from '@vandro/utils'
import {IS_IOS} from '@vandro/utils-rn'
import {useAtom, useSetAtom} from 'jotai'
import {StyleSheet, View} from 'react-native'
import type {CommentsElement} from '~/entities/order'
import {Input, Shake, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {COMMENTS_FOR_CLIENT_EDIT_TEXT_LOCATOR, COMMENTS_FOR_CLIENT_TITLE_VIEW_LOCATOR} from '../../locators'
import {COMMENT_FIELD_HEIGHT, orderBidStyleSheet} from '../../orderBidStyleSheet'
import type {BidForm} from '../BidForm'
import {FieldTitle, useFocusHandlers} from '../fieldParts'

interface Props {
  element: CommentsElement
  form: BidForm
}

/** The message to the client. */
export function Comments4ClientRenderer({element, form}: Props) {
  const {sides} = useStyleSheet(orderBidStyleSheet)
  return (
    <View ref={form.scroll.commentRef} testID="comment_block" style={[sides, styles.block]}>
      <View {...located(COMMENTS_FOR_CLIENT_TITLE_VIEW_LOCATOR)}>
        <FieldTitle label={element.label} isRequired={element.required} />
      </View>
      <CommentField element={element} form={form} />
    </View>
  )
}

function CommentField({element, form}: Props) {
  const {state, maxBidTextLength, scroll} = form
  const [typed, setTyped] = useAtom(state.commentAtom)
  const [hasError, setHasError] = useAtom(state.hasCommentErrorAtom)
  const setAppliedTemplateId = useSetAtom(state.appliedTemplateIdAtom)
  const text = typed ?? element.value ?? ''
  // Not the field's own: templates and pasted texts may go beyond it, and are shortened by hand. An emoji takes two of the
  // counter, and is one letter to the check before sending.
  const maxLength = maxBidTextLength || undefined
  const {onFocus, onBlur} = useFocusHandlers(form, scroll.commentRef)

  function change(next: string) {
    if (!next) setAppliedTemplateId(undefined)
    setTyped(next)
    setHasError(maxLength !== undefined && next.length > maxLength)
  }

  return (
    <Shake needShake={hasError}>
      <Input
        {...located(COMMENTS_FOR_CLIENT_EDIT_TEXT_LOCATOR)}
        multiline
        scrollEnabled={false}
        showClearIcon={false}
        inputStyle={styles.field}
        placeholder={element.placeholder}
        value={text}
        description={
          maxLength && (
            <Typography font="inherit" color={text.length > maxLength ? 'errorText' : 'inherit'}>
              {`${text.length} / ${maxLength}`}
            </Typography>
          )
        }
        onChangeText={change}
        onBlur={onBlur}
        onFocus={() => {
          if (IS_IOS) scroll.toComment()
          onFocus()
        }}
      />
    </Shake>
  )
}

const styles = StyleSheet.create({
  block: {gap: 12},
  field: {minHeight: COMMENT_FIELD_HEIGHT},
})
