export async function readLocalFile(uri: string, name: string, type: string) {
  const picked = await fetch(uri);
  return new File([await picked.blob()], name, { type });
}

export function formOf(fields: Record<string, string | File>) {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  return form;
}
