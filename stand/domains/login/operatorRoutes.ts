/*
 * Lets a person answer for the operator in a browser. GET shows the question of the login that
 * waits for this phone, and POST records the answer on it. Neither moves the login on: the app's
 * next poll does that.
 */
import type {PlainRequest, Route} from '../../contract'
import type {createLogins} from './createLogins'
import type {Decision} from './login'
import {answeredPage, idlePage, OPERATOR_PAGE, questionPage} from './operatorPage'
import {phoneDigits} from './phone'
import {currentStep} from './steps'

/**
 * A form without a decision is looked up as an empty string and finds nothing, which leads to the
 * idle page.
 */
const DECISIONS: Record<string, Decision> = {confirm: 'confirm', refuse: 'refuse'}

export function operatorRoutes(logins: ReturnType<typeof createLogins>): Route[] {
  const find = ({query}: PlainRequest) => {
    // Brought to the form that logins keep, so "8 999 000-00-04" finds 79990000004.
    const phone = phoneDigits(query.get('phone') ?? '')
    return logins.atOperator(login => login.phone === phone)
  }

  return [
    {
      method: 'GET',
      path: OPERATOR_PAGE,
      answer(request) {
        const login = find(request)
        // The question is the title of the current step, the same text that the app receives.
        const question = login && currentStep(login)?.view(login).title
        return login && question ? questionPage(login.phone, question) : idlePage()
      },
    },
    {
      method: 'POST',
      path: OPERATOR_PAGE,
      answer(request) {
        const login = find(request)
        const decision = DECISIONS[new URLSearchParams(String(request.body)).get('decision') ?? '']
        if (!login || !decision) return idlePage()
        // Until the app polls, a second answer replaces the first.
        login.decision = decision
        return answeredPage()
      },
    },
  ]
}
