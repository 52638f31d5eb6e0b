import { useRef, useState } from 'react';
import { handleRequestError } from '@/components/Shared/messages';
import { type Photo, photos } from '@/platform/photos';
import { uploadReviewPhoto } from '@/services/reviews/reviewWrites';

const FAILURE = 'Ocorreu um erro inesperado.';

export interface ChosenPhoto {
  uri: string;
  status: 'uploading' | 'uploaded' | 'failed';
  link?: string;
}

/** The photos of the latest choice. Each is uploaded as soon as it is chosen. */
export function useReviewPhotos() {
  const [chosen, setChosen] = useState<ChosenPhoto[]>([]);
  const latest = useRef(chosen);
  /** Resumes the send that is waiting for the uploads. */
  const onUploadEnd = useRef(() => {});

  function replaceWith(picked: Photo[]) {
    const entries = picked.map(({ uri }): ChosenPhoto => ({ uri, status: 'uploading' }));
    latest.current = entries;
    setChosen([...entries]);
    picked.forEach(async ({ uri, base64 }, at) => {
      const link = await (base64 && uploadReviewPhoto(base64).catch(() => undefined));
      if (latest.current !== entries) return;
      entries[at] = { uri, link, status: link ? 'uploaded' : 'failed' };
      setChosen([...entries]);
      if (!link) handleRequestError(FAILURE);
      onUploadEnd.current();
    });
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
    const failures = () => latest.current.filter(({ status }) => status === 'failed');
    const known = failures();
    while (latest.current.some(({ status }) => status === 'uploading')) {
      await new Promise<void>((resolve) => (onUploadEnd.current = resolve));
    }
    if (failures().some((photo) => !known.includes(photo))) return undefined;
    return latest.current.flatMap(({ link }) => link || []);
  }

  return { chosen, handleChoosePhoto, waitForLinks };
}
