/** What a survey shows once it is answered. */
export const SurveyCompletedData = {
  title: 'Спасибо за отзыв!',
  surveyKey: 'SURVEY_COMPLETED',
  options: [{title: '', type: 'COMPLETED'}],
}
