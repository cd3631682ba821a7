import { File as PhoneFile } from 'expo-file-system';

/** A file on the phone, for `formOf`. Its content is read when the request is sent. */
export async function readLocalFile(uri: string, name: string, type: string) {
  return { name, type, bytes: () => new PhoneFile(uri).bytes() } as unknown as File;
}

/**
 * A form as browsers send it. Expo's `FormData` encodes the name of a file once more: everybody would see
 * %u5408%u540C.pdf in place of 合同.pdf.
 */
export function formOf(fields: Record<string, string | File>) {
  const boundary = `----${Math.random().toString(36).slice(2)}`;
  const arrayBuffer = async () => {
    const parts: (string | Uint8Array)[] = [];
    for (const [field, value] of Object.entries(fields)) {
      parts.push(`--${boundary}\r\nContent-Disposition: form-data; name="${field}"`);
      if (typeof value === 'string') parts.push(`\r\n\r\n${value}`);
      else {
        const name = value.name.replace(/["\r\n]/g, encodeURIComponent);
        parts.push(`; filename="${name}"\r\nContent-Type: ${value.type}\r\n\r\n`, await value.bytes());
      }
      parts.push('\r\n');
    }
    return joined([...parts, `--${boundary}--\r\n`]);
  };
  // Expo's `fetch` asks no more of a `Blob`.
  return { type: `multipart/form-data; boundary=${boundary}`, arrayBuffer } as Blob;
}

function joined(parts: (string | Uint8Array)[]) {
  const bytes = parts.map(part => (typeof part === 'string' ? new TextEncoder().encode(part) : part));
  const whole = new Uint8Array(bytes.reduce((size, { length }) => size + length, 0));
  let end = 0;
  for (const part of bytes) {
    whole.set(part, end);
    end += part.length;
  }
  return whole.buffer;
}
