/*
 * Tells a specialist whose profile is switched off that there is no way in, where Finish showed
 * its spinner before. The ban type picks the text: an operational ban says that the profile can't
 * be restored and links to the help page, while any other value, null and undefined included,
 * points to support. The button only navigates back, as finishLogin sees to the log-out itself.
 */
import {rkeNavigation} from '@vandro/rke-navigation'
import {NBSP} from '@vandro/utils'
import {tryOpenLink} from '@vandro/utils-rn'
import {Button, Typography} from '~/shared/ui/uikit'
import {authLinks} from '../../authLinks'
import {ButtonsContainer} from '../../layout/ButtonsContainer'
import {InlineLink} from '../../layout/InlineLink'
import {StepContent} from '../../layout/StepContent'
import {Title} from '../../layout/Title'

const openHelp = () => tryOpenLink(authLinks.profileSwitchedOff())

export function ProfileDeleted({banType}: {banType?: string | null}) {
  return (
    <>
      <StepContent>
        <Title text="Анкета отключена" />
        {banType === 'OPERATIONAL_BAN' ? (
          <Typography>
            {`Мы${NBSP}отключили вашу анкету, восстановить её${NBSP}не${NBSP}получится. Подробности${NBSP}`}
            <InlineLink text={`в${NBSP}справке`} onPress={openHelp} />.
          </Typography>
        ) : (
          <Typography>
            Регистрация или вход с этим номером телефона невозможна. Обратитесь в поддержку.
          </Typography>
        )}
      </StepContent>
      <ButtonsContainer>
        <Button variant="secondary" onPress={rkeNavigation.back}>
          Выйти
        </Button>
      </ButtonsContainer>
    </>
  )
}
