import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {loadProfile, useNoticesWithActionBlock} from '~/entities/ke-profile-entity'
import {NoticeWithActionBlock} from './NoticeWithActionBlock'

/**
 * Its answer may change the profile's photo. Closing the notice accepts the new one; any other notice stays when it is
 * closed, for as long as the server lists it.
 */
const RETOUCHED_PHOTO = 'AVATAR_AI'

/** What the server asks the specialist to look at. */
export function HeadNotices() {
  const dispatch = useAppDispatch()
  const {keProfileHeadInfoNotices, refetch} = useNoticesWithActionBlock()

  return keProfileHeadInfoNotices.map(notice => {
    const {id, title, description} = notice
    const confirm = 'confirm' in notice ? notice.confirm : null
    const cancel = 'cancel' in notice ? notice.cancel : null
    function reload() {
      void refetch()
      if (id === RETOUCHED_PHOTO) void dispatch(loadProfile())
    }
    return (
      <NoticeWithActionBlock
        key={id}
        noticeId={id}
        title={title}
        description={description}
        confirmText={confirm?.text}
        confirmActionId={confirm?.actionId}
        cancelText={cancel?.text}
        cancelActionId={cancel?.actionId}
        confirmOnClose={id === RETOUCHED_PHOTO}
        onConfirm={reload}
        onCancel={reload}
      />
    )
  })
}
