// Stands in for the device in every Jest test, which reads what was copied by getStringAsync.
let copied = '';

export const getStringAsync = async () => copied;
export async function setStringAsync(text: string) {
  copied = text;
  return true;
}
