import dayjs from 'dayjs';

const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

/** Adds the check digit to the 17 digits of an identity card number. */
export function withLastPlace(digits: string) {
  const rest = weights.reduce((total, weight, place) => total + weight * Number(digits[place]), 0) % 11;
  return digits + '10X98765432'[rest];
}

export function idNumber(at: number) {
  const birthday = dayjs('1971-02-11')
    // All are old enough to have had a licence, or a company, for years.
    .add((at * 97) % 5_500, 'day')
    .format('YYYYMMDD');
  return withLastPlace(
    `37${['0105', '0703', '0611', '1302', '0211'][at % 5]}${birthday}${String(101 + at * 2)}`,
  );
}
