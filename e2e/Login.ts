/*
 * Drives the sign-in screens through locators, from the onboarding to the code or the registration
 * form. The app must already be open there, since nothing here opens it. The longer steps build on
 * the shorter: register calls signIn, which calls start, which calls enterNumber.
 */
import {PIN} from '~/stand/domains/login/steps'
import type {Stand} from '~/stand/startStand'
import type {App} from './App'
import {requests} from './writes'

/** The last two digits choose the road through the login. */
export const numberOf = (road: string) => `+799900000${road}`

/** The sign-in screens, as the specialist handles them. */
export class Login {
  constructor(
    private readonly app: App,
    private readonly stand: Stand,
  ) {}

  private byId = (id: string) => this.app.page.getByTestId(id)

  enterButton = () => this.byId('enter_button')
  numberField = () => this.byId('auth_phone_input')
  mainButton = () => this.byId('auth_phone_get_sms_button')
  operatorButton = () => this.app.page.getByRole('button', {name: 'Войти через МТС ID'})
  codeField = () => this.byId('auth_pin_input')
  backArrow = () => this.app.page.getByRole('button', {name: 'Назад'})

  requests = (name: string) => requests(this.stand, name)
  /**
   * Read from the page's localStorage, so null while nothing is stored under that key.
   */
  storedToken = () => this.app.stored('secure.STORAGE_JWT_TOKEN')

  /** From the onboarding. */
  async enterNumber(road: string) {
    await this.enterButton().tap()
    await this.numberField().fill(numberOf(road))
  }

  async start(road: string) {
    await this.enterNumber(road)
    await this.mainButton().tap()
  }

  async signIn(road: string) {
    await this.start(road)
    await this.codeField().fill(PIN)
  }

  /** With an unknown number, up to the server's registration form. */
  async register(name: string, lastName: string) {
    // Road 55 makes the number +79990000055.
    await this.signIn('55')
    // Taps near the top left corner, as a tap lands in the middle by default.
    await this.byId('registration_terms_of_use').tap({position: {x: 10, y: 10}})
    await this.byId('lastName_input').fill(lastName)
    await this.byId('name_input').fill(name)
    await this.byId('continue_button').tap()
  }
}
