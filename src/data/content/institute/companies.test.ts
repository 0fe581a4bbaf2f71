/*
 * Checks company sizes at and between the steps, including unknown and zero numbers of employees.
 */
import { Company } from './companies';

test.each([
  [null, ''],
  [0, ''],
  [49, '50人以下'],
  [50, '50人以上'],
  [9999, '2000人以上'],
  [10_000, '1万人以上'],
  [99_999, '5万人以上'],
  [500_000, '50万人以上'],
])('%p employees are shown as "%s"', (num_employees, size) => {
  expect(new Company({ company: { num_employees } }).size).toBe(size);
});
