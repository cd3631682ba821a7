/*
 * Keeps uploaded files in the platform's records and answers them as downloads, with pictures
 * scaled on request. `UploadFile` answers a new id, by which `GetFile` and `DeleteDiskFile` find
 * the record later. The type stored at upload decides whether a file is scaled and whether the
 * browser gets its real type.
 */
import { randomUUID } from 'node:crypto';
import sharp from 'sharp';
import { listOf } from '../../Lists';
import { type Call, Download, InvalidFields, Refusal, type Service, UploadedFile } from '../../Service';
import { sampleDocument } from '../../samples/Documents';

/** The longest side of a picture in pixels, by mode. Other modes answer the original file. */
const sides: Record<string, number> = { view: 1280, min: 400, icon: 160 };

/** The types that the browser may show. Others are downloaded, so that an uploaded HTML file never runs. */
const shown = /^(image\/(png|jpeg|gif|webp)|application\/(pdf|msword))$/;

const bankColours: Record<string, string> = {
  ICBC: '#C7000B',
  ABC: '#00927C',
  BOC: '#B81C22',
  CCB: '#0066B3',
};

async function resized(content: Buffer, side: number) {
  try {
    // `rotate()` without an angle applies the camera's orientation, which the output no longer
    // carries. With a side of 400, a picture of 4000 × 3000 becomes 400 × 300, and a smaller one
    // keeps its size.
    const picture = sharp(content).rotate().resize(side, side, { fit: 'inside', withoutEnlargement: true });
    // The `await` is needed: without it, a failed conversion would reject outside this `try`.
    return await picture.toBuffer();
  } catch {
    // A picture that cannot be converted is answered as it was uploaded.
    return content;
  }
}

export const File: Service = {
  get: {
    async GetFile({ platform, input: { Id, Mode = 'view' } }: Call<{ Id: string; Mode?: string }>) {
      // Uploaded files come first; the sample documents are asked only if no record has this id.
      const file = platform.records.files.find(each => each.id === Id) ?? (await sampleDocument(Id));
      if (!file) throw new Refusal('文件不存在');
      const isPicture = file.type.startsWith('image/') && Mode in sides;
      return new Download(
        isPicture ? await resized(file.content, sides[Mode]) : file.content,
        shown.test(file.type) ? file.type : 'application/octet-stream',
        file.name,
      );
    },
    /** Only the account that has uploaded a file can delete it. */
    DeleteDiskFile({ platform, account, input }: Call<{ listid?: string | string[] }>) {
      // Ids that belong to other accounts, or to no file, are passed over without an error.
      const ids = listOf(input.listid);
      platform.records.files = platform.records.files.filter(
        file => file.accountId !== account.accountId || !ids.includes(file.id),
      );
    },
    async GetBankIconFile({ input: { bankCode = '' } }: Call<{ bankCode?: string }>) {
      // A code without its own colour gets the grey one.
      const icon = `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96">
        <circle cx="48" cy="48" r="48" fill="${bankColours[bankCode] ?? '#5A6B7C'}"/>
        <path d="M20 42 48 22 76 42V46H20zM26 50h7v16h-7zM44.5 50h7v16h-7zM63 50h7v16h-7zM20 70h56v6H20z" fill="#fff"/>
      </svg>`;
      return new Download(await sharp(Buffer.from(icon)).png().toBuffer(), 'image/png', 'bank.png');
    },
  },
  post: {
    UploadFile({ platform, account, input: { Scope, File } }: Call<{ Scope?: string; File?: unknown }>) {
      if (!Scope) throw new InvalidFields({ Scope: 'Scope 不能为空' });
      // Inside this method `File` is the uploaded input and hides the service of the same name.
      if (!(File instanceof UploadedFile)) throw new InvalidFields({ File: 'File 不能为空' });
      const { name, type, content } = File;
      const id = randomUUID();
      platform.records.files.push({ id, accountId: account.accountId, scope: Scope, name, type, content });
      return id;
    },
  },
};
