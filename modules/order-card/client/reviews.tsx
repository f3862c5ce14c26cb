/*
 * Draws the two review panels of an order: the client's words about it, and the specialist's own
 * review of the client. Each takes a single param, renders nothing without it, and treats the
 * fields of its details as optional, so a param with no details leaves just the panel's title. The
 * first panel only reads and links out, while the second can also start the review form through
 * the store.
 */
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {openUrl} from '@vandro/rke-navigation'
import {convertDateToInformativeString, DATE_VIEW_MODES} from '@vandro/utils'
import {View} from 'react-native'
import type {OrderParam} from '~/entities/order'
import {createStyleSheet, StarGroup, TextRow, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24DislikeSolid, Icon24LikeSolid} from '~/shared/ui/uikit/icons'
import {BaseBlock, BaseParamView, ParamLink, ParamText} from '../card/BaseBlock'
import {openOrderForm} from '../openOrderForm'

const SEE_REVIEW = 'Посмотреть отзыв'
/**
 * Compared with the mark as it came: a mark equal to this is shown without stars, like a missing
 * one.
 */
const NO_MARK = '?'

/** What the client has written about this order. */
export function Review({param}: {param?: OrderParam}) {
  const styles = useStyleSheet(styleSheet)
  // The return stands after the hook because React needs the same hooks on each render, even when
  // the param comes or goes.
  if (!param) return null
  const {dt, val, text, protvet, url, hint} = param.details ?? {}
  return (
    <BaseBlock>
      <BaseParamView
        title="Отзыв клиента"
        subtitle={dt && convertDateToInformativeString(dt, DATE_VIEW_MODES.when, false, false)}
      >
        {!!url && <ParamLink onPress={() => void openUrl(url, SEE_REVIEW)}>{SEE_REVIEW}</ParamLink>}
        {!!val && val !== NO_MARK && <StarGroup value={String(val)} size="s" style={styles.line} />}
        {!!text && <ParamText>{`«${text}»`}</ParamText>}
        {!!hint && <ParamText isMuted>{hint}</ParamText>}
        {!!protvet && (
          <View style={styles.reply}>
            <Typography font="BodyS" color="g450">
              Ваш ответ
            </Typography>
            <ParamText>{protvet}</ParamText>
          </View>
        )}
      </BaseParamView>
    </BaseBlock>
  )
}

/** What the specialist has said about the client, or the way to say it. */
export function OwnReview({orderId, param}: {orderId: string; param?: OrderParam}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const dispatch = useAppDispatch()
  if (!param) return null
  // The link depends on the form's text: an `actionKeForm` without one gives no link. Tags are
  // joined into one line, so two of them read "a · b", and without tags the icon is left alone.
  // The like needs a truthy `positive`; otherwise the dislike is drawn.
  const {review, actionKeForm, status} = param.details ?? {}
  return (
    <BaseBlock>
      <BaseParamView title={param.label} subtitle={review?.date}>
        {!!actionKeForm?.text && (
          <ParamLink onPress={() => dispatch(openOrderForm('client_review', orderId))}>
            {actionKeForm.text}
          </ParamLink>
        )}
        {review && (
          <TextRow
            font="BodyMCompact"
            style={styles.line}
            trailing={
              review.positive ? (
                <Icon24LikeSolid color={colors.success500} />
              ) : (
                <Icon24DislikeSolid color={colors.g400} />
              )
            }
          >
            {review.tags?.join(' · ')}
          </TextRow>
        )}
        {!!status && <ParamText isMuted>{status}</ParamText>}
      </BaseParamView>
    </BaseBlock>
  )
}

/**
 * The tighter top left corner gives the reply the outline of a speech bubble.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  line: {marginTop: spaces[2]},
  reply: {
    marginTop: spaces[3],
    padding: spaces[4],
    borderRadius: radii.m,
    borderTopLeftRadius: radii.xxs,
    backgroundColor: colors.g200,
  },
}))
