import { makeAutoObservable } from 'mobx';
import { OcrTyle } from '../../enums/AppEnums';
import { FormPictures } from '../../model/pictures/FormPictures';

/** The scan of a bank card: a picture, and the card number that is read from it. */
export class BankCardOcrStore {
  /** The file id of the card's picture. */
  bank_url = '';
  private read = '';

  readonly pictures = new FormPictures<BankCardOcrStore>(this, (kind, fields) => {
    if (kind === OcrTyle.Bank) this.setBankData(fields);
    return undefined;
  });

  constructor(imageId?: string) {
    makeAutoObservable(this, { pictures: false }, { autoBind: true });
    if (imageId) this.pictures.put('bank_url', imageId, OcrTyle.Bank);
  }

  /** The card number that was read from the picture. */
  get card_number(): string {
    return this.bank_url && !this.pictures.reading('bank_url') ? this.read : '';
  }

  /** The digits on a card stand in groups. The forms want them without spaces. */
  setBankData({ card_number = '' }: { card_number?: string }) {
    this.read = card_number.replace(/\D/g, '');
  }
}
