/**
 * Holds the fixed texts and offers of the discount screens, the same for each account. The
 * percentage comes from the position in the list of prices: 990 at index 0 gives 10%, 4990 at
 * index 4 gives 50%. A price put in the middle therefore shifts the percentages after it.
 */
export const DISCOUNT_PACKAGES = {
  onBoarding: {
    title: 'Пакеты скидок на отклики',
    advantages: [
      {icon: 'HEARTS', text: 'Скидка действует на все заказы в ваших специальностях'},
      {icon: 'PERCENT_SOLID', text: 'Чем больше пакет, тем дешевле каждый отклик'},
      {icon: null, text: 'Без автоматического продления'},
    ],
    skipButtonText: 'Не сейчас',
    continueButtonText: 'Выбрать',
  },
  discountsScreen: {
    title: 'Выберите скидку',
    subTitle: 'Она начнёт действовать сразу после оплаты',
    currencySymbol: '₽',
    discounts: [990, 1490, 1990, 2990, 4990].map((price, index) => ({
      size: `${10 + index * 10}%`,
      price,
      periodText: 'в месяц',
    })),
    continueButtonText: 'Продолжить',
  },
  successScreen: {
    title: 'Пакеты ещё готовятся',
    subTitle: 'Деньги мы не списали. Напишем, когда скидку можно будет подключить.',
    closeButtonText: 'Понятно',
  },
}
