import {openImageGallery} from '@vandro/ke-common/store/imageGallery'
import {setKeForm, setSearchOrderSheetVisible} from '@vandro/ke-common/store/shutters'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {type ChatHandlers, hasImageContent} from '~/libs/chat-widget'
import {ORDER_PICKED_ACTION} from './chatOptions'

/** A button opens the form that is named like itself, but for this one. */
const formOf = (actionId: string) =>
  actionId === 'prep_cancel_need_to_pay' ? 'cancel_need_to_pay' : actionId

/** What the app does in the widget's place. */
export const createChatHandlers = (
  dispatch: AppDispatch,
  relValue: string,
  permissionErrorHandler: ChatHandlers['permissionErrorHandler'],
): ChatHandlers => ({
  permissionErrorHandler,

  messageActionPreHandler(action, messageId) {
    if (action.type === 'wizard' && action.wizardId) {
      if (action._id === ORDER_PICKED_ACTION) dispatch(setSearchOrderSheetVisible(true, messageId))
      else dispatch(setKeForm({type: formOf(action._id), fromPage: NAVIGATION.Chat, refId: relValue}))
      return true
    }
    if (action.type === 'webview' && action.url) {
      rkeNavigation.goTo(NAVIGATION.WebView, {uri: action.url})
      return true
    }
    return false
  },

  messageImageViewHandler({url}, message) {
    const album = message && hasImageContent(message) ? message.images : []
    dispatch(
      openImageGallery(
        url,
        album.map(({url, width, height}) => ({url, width: width ?? undefined, height: height ?? undefined})),
      ),
    )
  },
})
