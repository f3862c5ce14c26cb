import {atom, useAtomValue} from 'jotai'
import {useEffect, useState} from 'react'
import {checkIfReleaseDownloadedAlertHidden} from './hiddenNotice'

/** An update has been downloaded in this run, and its notice has not been closed since. */
export const updateDownloadedBadgeAtom = atom(false)

/** The text of the help tab's badge: "1" while the notice waits there, else empty. */
export function useUpdateDownloadedBadge() {
  const isDownloaded = useAtomValue(updateDownloadedBadgeAtom)
  const [isNoticeHidden, setNoticeHidden] = useState(true)
  useEffect(() => {
    if (isDownloaded) void checkIfReleaseDownloadedAlertHidden().then(setNoticeHidden)
    else setNoticeHidden(true)
  }, [isDownloaded])
  return isDownloaded && !isNoticeHidden ? '1' : ''
}
