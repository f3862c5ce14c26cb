import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {IS_IOS} from '@vandro/utils-rn'
import {useAtom, useSetAtom} from 'jotai'
import {StyleSheet, View} from 'react-native'
import type {CommentsElement} from '~/entities/order'
import {Input, Shake, Skeleton, useStyleSheet} from '~/shared/ui/uikit'
import {
  COMMENTS_FOR_CLIENT_EDIT_TEXT_LOCATOR,
  COMMENTS_FOR_CLIENT_TITLE_VIEW_LOCATOR,
  located,
} from '../../locators'
import {COMMENT_FIELD_HEIGHT, orderBidStyleSheet} from '../../orderBidStyleSheet'
import type {BidForm} from '../BidForm'
import {FieldTitle, useFocusHandlers} from '../fieldParts'

interface Props {
  element: CommentsElement
  form: BidForm
}

/** The message to the client. It waits for the templates, which stand under it. */
export function Comments4ClientRenderer({element, form}: Props) {
  const {sides, bar} = useStyleSheet(orderBidStyleSheet)
  const isLoading = useAppSelector(state => state.ordersBoard.isLoadingBidTemplates)
  return (
    <View ref={form.scroll.commentRef} testID="comment_block" style={[sides, styles.block]}>
      <View {...located(COMMENTS_FOR_CLIENT_TITLE_VIEW_LOCATOR)}>
        {isLoading ? (
          <Skeleton style={[bar, styles.skeletonTitle]} />
        ) : (
          <FieldTitle label={element.label} isRequired={element.required} />
        )}
      </View>
      {isLoading ? <Skeleton style={[bar, styles.field]} /> : <CommentField element={element} form={form} />}
    </View>
  )
}

function CommentField({element, form}: Props) {
  const {state, maxBidTextLength, scroll} = form
  const [typed, setTyped] = useAtom(state.commentAtom)
  const [hasError, setHasError] = useAtom(state.hasCommentErrorAtom)
  const setAppliedTemplateId = useSetAtom(state.appliedTemplateIdAtom)
  const text = typed ?? element.value ?? ''
  const maxLength = maxBidTextLength || undefined
  // An iPhone brings the whole block to the top instead.
  const {onFocus, onBlur} = useFocusHandlers(form, IS_IOS ? undefined : scroll.commentRef)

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
        maxLength={maxLength}
        description={maxLength && `${text.length} / ${maxLength}`}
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
  skeletonTitle: {height: 22},
  field: {minHeight: COMMENT_FIELD_HEIGHT},
})
