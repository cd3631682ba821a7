export async function readLocalFile(uri: string, name: string, type: string) {
  const picked = await fetch(uri);
  return new File([await picked.blob()], name, { type });
}
