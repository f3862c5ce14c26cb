import {Button, UnknownError} from '~/shared/ui/uikit'

/** For a list that couldn't be loaded: its empty state would say that there is nothing, which may be untrue. */
export const LoadFailure = ({reload}: {reload(): void}) => (
  <UnknownError image="brokenVase">
    <Button variant="primaryDark" size="s" onPress={reload}>
      Обновить
    </Button>
  </UnknownError>
)
