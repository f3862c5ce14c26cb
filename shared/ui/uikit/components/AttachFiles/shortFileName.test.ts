/*
 * Checks that a shortened name fits the limit and keeps a short extension: at 15,
 * "technical_description_v2.pdf" has 15 - 3 - 3 = 9 letters before the dots.
 */
import {shortFileName} from './shortFileName'

test.each([
  ['price_list.xlsx', 15, 'price_list.xlsx'],
  ['technical_description_v2.pdf', 15, 'technical...pdf'],
  ['price_list_2.pdf', 15, 'price_lis...pdf'],
  ['price_list_for_the_summer.xlsx', 23, 'price_list_for_t...xlsx'],
  ['scan_of_the_signed_contract', 23, 'scan_of_the_signed_c...'],
  ['quarterly_report_final.markdown', 23, 'quarterly_report_final'],
  ['act.2024.12.signed.copy.pdf', 15, 'act.2024....pdf'],
])('%s in %d letters', (name, limit, short) => {
  expect(shortFileName(name, limit)).toBe(short)
})
