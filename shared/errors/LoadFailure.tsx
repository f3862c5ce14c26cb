import {tryAnew} from '~/platform/http/tryAnew'
import {Button, UnknownError} from '~/shared/ui/uikit'

/** For a list that couldn't be loaded: its empty state would say that there is nothing, which may be untrue. */
export function LoadFailure({reload}: {reload(): void}) {
  function loadAgain() {
    tryAnew()
    reload()
  }
  return (
    <UnknownError image="brokenVase">
      <Button variant="primaryDark" size="s" onPress={loadAgain}>
        Обновить
      </Button>
    </UnknownError>
  )
}
