/*
 * Serves the articles of the business college, with tabs, search, detail and share pictures. The
 * contents are shared constants, while the plays counted at run time sit in `state.schoolPlays` by
 * content id. `withPlays` adds the two when content is read, and the `cv` route raises the stored
 * part.
 */
import { type Call, Refusal, type Routes } from '../call';
import { schoolContents, schoolTabs } from '../data/businessSchool';
import { picture } from '../pictures/address';

type Content = (typeof schoolContents)[number];

/**
 * Gives a copy, so the shared content keeps its base number: 120 in the data and 3 counted plays
 * show as 123.
 */
const withPlays = ({ state }: Call, content: Content) => ({
  ...content,
  play_times: content.play_times + (state.schoolPlays.get(content.id) ?? 0),
});

/**
 * Serves the search as well as the list, so a search stays within the tab given as `type`. An
 * empty title matches all of that tab.
 */
function page(call: Call) {
  const found = schoolContents.filter(({ tab, title }) => tab === call.text('type') && title.includes(call.text('title')));
  // Lists come without what the detail alone shows.
  const rows = call
    .page(found, 5)
    .map(({ content: _, file_path: __, share_content: ___, ...row }) => withPlays(call, { ...row } as Content));
  // The total is that of all matches, not of the page.
  return { list: rows, total_count: found.length };
}

/**
 * The `cv` route goes through here too, so an unknown id gets 404 and no play is counted for it.
 */
function contentOf(call: Call) {
  const content = schoolContents.find(({ id }) => id === call.number('id'));
  if (!content) throw new Refusal(404, '内容已下架');
  return content;
}

const sharePictures = {
  list: {
    list_share_button_image: picture.floating('share-2'),
    list_share_poster_image: picture.share('school'),
    list_share_default_image: picture.share('schoolCard'),
    list_share_content: '商学院：好内容一起学',
  },
  detail: { detail_share_head_image: picture.share('schoolHead'), detail_share_poster_bottom_image: picture.share('schoolFoot') },
};

export const businessSchoolRoutes: Routes = {
  open: {
    'GET /business-college/recommend': call => schoolContents.filter(({ id }) => [1, 3, 102].includes(id)).map(row => withPlays(call, row)),
    'GET /business-college/access-level': () => [],
    'GET /business-college/tab-list': () => schoolTabs,
    'GET /business-college/content-list': page,
    'GET /business-college/search': page,
    'GET /business-college/detail': call => withPlays(call, contentOf(call)),
    'GET /business-college/cv': call => {
      const { id } = contentOf(call);
      // The first play finds no entry and writes 1.
      call.state.schoolPlays.set(id, (call.state.schoolPlays.get(id) ?? 0) + 1);
      return true;
    },
    'GET /poster/business-college': call => ({
      config: call.text('type') === 'list' ? sharePictures.list : sharePictures.detail,
      mini_share: { page: 'pages/school/index', scene: `id=${call.text('id', '0')}` },
    }),
  },
};
