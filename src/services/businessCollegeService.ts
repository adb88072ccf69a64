import { apiClient } from '~/http/apiClient';
import { listOf, recordOf, typed } from '~/utils/replies';
import type { MiniShare } from './shareApi';
import type { Amount } from './userCenterTypes';

export const SchoolContentType = { video: '1', audio: '2', article: '3' } as const;

/** A video, a sound or an article. Lists leave out what the detail alone shows. */
export interface SchoolContent {
  id: Amount;
  /** One of `SchoolContentType`. */
  type: string;
  title: string;
  cover_image: string;
  /** In seconds. */
  video_duration: number;
  /** It stands before the others. */
  is_top: boolean;
  play_times: number;
  /** What the operator adds to the count. */
  virtual_play_times: number;
  avatar: string;
  author: string;
  /** Unix seconds. */
  created_at: number;
  /** HTML. */
  content: string;
  file_path: string;
  share_content: string;
}

export interface SchoolTab {
  /** What the lists are asked with. */
  type: Amount;
  title: string;
}

/** The operator's pictures and texts for shares of the list, or of one content. */
export interface SchoolShareConfig {
  config: {
    list_share_button_image?: string;
    list_share_poster_image?: string;
    list_share_default_image?: string;
    list_share_content?: string;
    detail_share_head_image?: string;
    detail_share_poster_bottom_image?: string;
  };
  mini_share: MiniShare;
}

interface ContentQuery {
  type: Amount;
  page: number;
  page_size: number;
}

const absent: Partial<SchoolContent> = {
  title: '',
  cover_image: '',
  avatar: '',
  author: '',
  content: '',
  file_path: '',
  share_content: '',
};

const contentOf = (answer: unknown) =>
  typed(recordOf<SchoolContent>(answer, absent), {
    type: 'code',
    is_top: 'flag',
    video_duration: 'number',
    play_times: 'number',
    virtual_play_times: 'number',
    created_at: 'number',
  });

const contentsOf = (answer: unknown) => listOf<unknown>(answer).map(contentOf);

const pageOf = (answer: unknown) => {
  const { list, total_count } = recordOf<{ list: unknown; total_count: number }>(answer);
  return { list: contentsOf(list), total_count: Number(total_count) || 0 };
};

/** The business school's contents. */
export const businessCollegeService = {
  /** Of the carousel. */
  banner: async () => contentsOf(await apiClient.get('/business-college/recommend')),
  level: (query?: object) => apiClient.get<unknown>('/business-college/access-level', query),
  contents: async (query: ContentQuery) => pageOf(await apiClient.get('/business-college/content-list', query)),
  search: async (query: ContentQuery & { title: string }) => pageOf(await apiClient.get('/business-college/search', query)),
  /** Counts a play, or a view of an article. */
  addPlayTimes: (query: { id: Amount }) => apiClient.get<unknown>('/business-college/cv', query),
  tabList: async () => listOf<SchoolTab>(await apiClient.get('/business-college/tab-list')),
  /** `id` is 0 for the list. */
  shareConfig: async (query: { id: Amount; type: 'list' | 'detail' }) =>
    recordOf<SchoolShareConfig>(await apiClient.get('/poster/business-college', query), {
      config: {},
      mini_share: { page: '', scene: '' },
    }),
  detail: async (query: { id: Amount }) => contentOf(await apiClient.get('/business-college/detail', query)),
};

/** What screens show as the count. */
export const playsOf = ({ play_times, virtual_play_times }: SchoolContent) => Math.trunc(play_times) + Math.trunc(virtual_play_times);
