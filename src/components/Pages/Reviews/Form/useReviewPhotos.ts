import { useRef, useState } from 'react';
import { handleRequestError } from '@/components/Shared/messages';
import { type Photo, photos } from '@/platform/photos';
import { uploadReviewPhoto } from '@/services/reviewWrites';

const FAILURE = 'Ocorreu um erro inesperado.';

export interface ChosenPhoto {
  uri: string;
  status: 'uploading' | 'uploaded' | 'failed';
  link?: string;
}

/** The photos of the latest choice. Each is uploaded as soon as it is chosen. */
export function useReviewPhotos() {
  const [chosen, setChosen] = useState<ChosenPhoto[]>([]);
  const latest = useRef({ entries: chosen, uploads: Promise.resolve<unknown>(undefined) });

  function replaceWith(picked: Photo[]) {
    const entries = picked.map(({ uri }): ChosenPhoto => ({ uri, status: 'uploading' }));
    const uploads = picked.map(async ({ uri, base64 }, at) => {
      const link = base64 && (await uploadReviewPhoto(base64).catch(() => undefined));
      entries[at] = { uri, link, status: link ? 'uploaded' : 'failed' };
      if (latest.current.entries !== entries) return;
      setChosen([...entries]);
      if (!link) handleRequestError(FAILURE);
    });
    latest.current = { entries, uploads: Promise.all(uploads) };
    setChosen([...entries]);
  }

  async function handleChoosePhoto() {
    try {
      const picked = await photos.pick({ limit: 0, base64: true });
      if (picked.length) replaceWith(picked);
    } catch {
      handleRequestError(FAILURE);
    }
  }

  /**
   * Waits for the uploads and returns their links. Returns undefined if one fails meanwhile: the
   * customer hasn't seen that failure yet, and a review cannot be changed once it is sent.
   */
  async function waitForLinks(): Promise<string[] | undefined> {
    const failures = () => latest.current.entries.filter(({ status }) => status === 'failed');
    const known = failures();
    while (latest.current.entries.some(({ status }) => status === 'uploading')) {
      await latest.current.uploads;
    }
    if (failures().some((photo) => !known.includes(photo))) return undefined;
    return latest.current.entries.flatMap(({ link }) => link || []);
  }

  return { chosen, handleChoosePhoto, waitForLinks };
}
