import { create } from 'zustand';
import { type ContentDocument, getPageContent } from '@/services/home';
import { latestOnly } from '@/utils/latestOnly';

interface PageContentStore {
  /** The one content page on display, whichever screen shows it. */
  pageContentObj: ContentDocument;
  fetchPageContent(type: string, id: string): Promise<void>;
}

const begin = latestOnly();

export const usePageContent = create<PageContentStore>((set) => ({
  pageContentObj: {},

  async fetchPageContent(type, id) {
    const isLatest = begin();
    const page = await getPageContent(type, id);
    if (page && isLatest()) set({ pageContentObj: page });
  },
}));
