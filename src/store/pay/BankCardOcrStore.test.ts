import { BillReview } from '../../api/BillReview';
import { OcrTyle } from '../../enums/AppEnums';
import { BankCardOcrStore } from './BankCardOcrStore';

test('the card number is cleared when its picture is removed or cannot be read', async () => {
  const read = jest.spyOn(BillReview.getOcrService(), 'bankCardOcrByUrl');
  read.mockResolvedValueOnce({ ret: 0, card_number: '6217 0023 9000 1234 668' });
  const scan = new BankCardOcrStore('first');
  await new Promise(setImmediate);
  expect(scan.card_number).toBe('6217002390001234668');

  scan.pictures.remove('bank_url');
  expect(scan.card_number).toBe('');
  read.mockRejectedValueOnce([]);
  await scan.pictures.put('bank_url', 'second', OcrTyle.Bank);
  expect(scan.card_number).toBe('');
});
