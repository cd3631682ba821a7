import dayjs from 'dayjs';

const weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

/** Seventeen digits with the right last place. */
export function withLastPlace(digits: string) {
  const rest = weights.reduce((total, weight, place) => total + weight * Number(digits[place]), 0) % 11;
  return digits + '10X98765432'[rest];
}

export function idNumber(at: number) {
  const birthday = dayjs('1971-02-11')
    // Nobody is too young for the licence that he has had for years, or for the company that he leads.
    .add((at * 97) % 5_500, 'day')
    .format('YYYYMMDD');
  return withLastPlace(
    `37${['0105', '0703', '0611', '1302', '0211'][at % 5]}${birthday}${String(101 + at * 2)}`,
  );
}
