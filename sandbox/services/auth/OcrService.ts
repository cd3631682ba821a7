import decodeQR from 'qr/decode.js';
import sharp from 'sharp';
import type { Call, Endpoint, Service } from '../../Service';
import { paperSamples } from '../../samples/PaperSamples';

const samples = Object.values(paperSamples).flat();

/** Finds the sample document on a picture by its QR code. Tries several sizes, as the app may have scaled the photo. */
async function sampleOn(picture: Buffer) {
  for (const width of [undefined, 1000, 600]) {
    try {
      const image = sharp(picture).rotate().resize({ width }).removeAlpha().raw();
      const { data, info } = await image.toBuffer({ resolveWithObject: true });
      const id = decodeQR({ data, width: info.width, height: info.height });
      return samples.find(sample => sample.id === id);
    } catch {
      // No QR code found in this size.
    }
  }
}

/** The stored file at this address. */
function pictureAt({ platform }: Call<unknown>, address = '') {
  const id = URL.canParse(address) && new URL(address).searchParams.get('Id');
  return platform.records.files.find(file => file.id === id)?.content;
}

const unread = (error: string) => ({ ret: -1, error });

const read =
  (name: string): Endpoint =>
  async (call: Call<{ baseImg?: string }>) => {
    const picture = pictureAt(call, call.input.baseImg);
    const sample = picture && (await sampleOn(picture));
    if (!sample) return unread(`未识别到${name}，请重新拍摄或手动填写`);
    if (sample.name !== name) return unread(`这是${sample.name}，请上传${name}`);
    return { ret: 0, ...sample.reading };
  };

/** Reads only the sample documents, which are at /papers. */
export const OcrService: Service = {
  post: {
    BusinessLicenseOcrByUrl: read('营业执照'),
    EnterPriseRoadTransportLicenseOcrByUrl: read('道路运输经营许可证'),
    IdCardOcrByUrl: (call: Call<{ type?: string }>) =>
      read(call.input.type === '1' ? '身份证国徽面' : '身份证人像面')(call),
    DriverOcrByUrl: read('驾驶证'),
    ReverseOfDriverLicenseOcrByUrl: read('驾驶证副页'),
    QualificationOcrByUrl: read('道路运输从业资格证'),
    DrivinglicenseOcrByUrl: read('行驶证'),
    ReverseOfDrivingLicenseOcrByUrl: read('行驶证副页'),
    RoadTransportLicenseOcrByUrl: read('道路运输证'),
    BankCardOcrByUrl: read('银行卡'),
  },
};
