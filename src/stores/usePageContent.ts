import { create } from 'zustand';
import { type ContentDocument, getPageContent } from '@/services/content/home';

interface PageContentStore {
  /** The content page being displayed. All content screens share it. */
  pageContentObj: ContentDocument;
  fetchPageContent(type: string, id: string): Promise<void>;
}

/** Only the response to the latest request is stored. */
let latestRequest = 0;

export const usePageContent = create<PageContentStore>((set) => ({
  pageContentObj: {},

  async fetchPageContent(type, id) {
    const request = ++latestRequest;
    const page = await getPageContent(type, id);
    if (page && request === latestRequest) set({ pageContentObj: page });
  },
}));
