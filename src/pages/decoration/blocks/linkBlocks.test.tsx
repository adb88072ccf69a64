/*
 * Renders head, banner and picture blocks from small made-up configurations and checks what they
 * draw and where a tap leads. Jumps, routes and the position search are mocked, so those tests
 * read recorded calls. The stores are the real, shared ones: a test writes its state there before
 * rendering, or in act afterwards to see a block follow the change. Only mock calls are cleared
 * between tests, so store values such as the unread count carry over to later ones.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { ScrollView, StyleSheet } from 'react-native';
import { settings } from '~/config/settings';
import { appStore } from '~/core/appStore';
import type { DecorationProp } from '~/core/appTypes';
import { navigationService } from '~/core/navigationService';
import { Diment } from '~/host/metrics';
import { jumpFn } from '~/links/jump';
import { configApi } from '~/services/configApi';
import { noPosition, otoLocationStore } from '~/stores/otoLocationStore';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { HeadBlocks } from '../PageBlocks';
import { readPage } from '../pageModel';
import { MainBanner } from './Banner';
import { EyesNav } from './EyesNav';
import { InkedHead } from './headInk';
import { LinkImage } from './LinkImage';
import { locate } from './locate';
import { OtoNav } from './OtoNav';
import { PicBox } from './PicBox';
import { TopNav } from './TopNav';
import { ZiyingNav } from './ZiyingNav';

// Jest lifts these mocks above the imports, so the blocks already receive them when they load.
jest.mock('~/links/jump', () => ({ jumpFn: jest.fn() }));
jest.mock('~/core/navigationService', () => ({ navigationService: { goToRoute: jest.fn() } }));
// The real one would start a position search and a timer of ten seconds.
jest.mock('./locate', () => ({ locate: jest.fn() }));

/**
 * What is given in "more" comes last and wins: a function passed there replaces the whole static
 * one, title included.
 */
const item = (title: string, more?: object, type = 'image'): DecorationProp => ({
  type,
  businessType: 2,
  config: { title, image: `http://picture/${title}`, function: { type: 'static', title }, ...more },
});
/**
 * Its searchType must come back as searchList in the parameters of the search route.
 */
const search = { type: 'search', config: { searchType: ['TB'] } } as DecorationProp;
/**
 * In the order of the tree, which is how the tests below see arrangement. The search field has a
 * role of its own and is not among them.
 */
const labels = () => screen.getAllByRole('button').map(button => button.props.accessibilityLabel);
/**
 * The asynchronous act lets promises started by the tap, such as the request for the invite code,
 * settle before the test looks at the calls.
 */
const press = (label: string) => act(async () => void fireEvent.press(screen.getByLabelText(label)));

// Clears the calls but keeps the answers that were set, so a rejection from one test would last
// into the next unless it is set anew.
beforeEach(() => jest.clearAllMocks());

describe('a link to the agency partner', () => {
  const page = settings.partners.agency.pageUrl;
  const posterInviteCode = jest.spyOn(configApi, 'posterInviteCode');
  // The picture has an empty title, so the label that is pressed can only come from the link. The
  // link is returned for comparison with what was opened.
  const open = async (url: string, pageType: 'page' | 'custom' = 'custom') => {
    const link = { type: 'h5', typeLink: 'http', title: '代理', url };
    render(<PicBox config={[item('', {}, 'setting'), item('', { function: link })]} pageType={pageType} />);
    await press('代理');
    return link;
  };
  beforeEach(() => {
    // The clock stands still, so the two taps of the first test fall at the same moment.
    jest.useFakeTimers();
    posterInviteCode.mockResolvedValue({ code: 'A1B2' });
  });
  afterEach(() => {
    // Pending timers must run while they are still the fake ones; after the switch they would
    // never fire.
    jest.runAllTimers();
    jest.useRealTimers();
  });

  it('carries the invite code on custom pages, and opens once for two taps', async () => {
    const link = await open(page);
    await press('代理');
    expect(jumpFn).toHaveBeenCalledTimes(1);
    // The path and the code are appended to the partner's address, the other fields of the link
    // stay, and 2 is the businessType that item() sets.
    expect(jumpFn).toHaveBeenCalledWith({ ...link, url: `${page}/#/recommend/home_recommend?agency=A1B2` }, 2);
  });

  test.each([
    ['on a tab page', page, 'page'],
    ['to another host that names the partner', `http://elsewhere.example/?to=${page}`, 'custom'],
    ['to a host that begins like the partner', `${page.split('/').slice(0, 3).join('/')}.example/`, 'custom'],
  ] as const)('opens unchanged %s', async (_, url, pageType) => {
    const link = await open(url, pageType);
    expect(jumpFn).toHaveBeenCalledWith(link, 2);
    expect(posterInviteCode).not.toHaveBeenCalled();
  });

  it('opens nothing when the code cannot be had', async () => {
    posterInviteCode.mockRejectedValue({ message: '' });
    await open(page);
    // Shows that the tap did arrive, so the missing jump comes from the failed request.
    expect(posterInviteCode).toHaveBeenCalled();
    expect(jumpFn).not.toHaveBeenCalled();
  });
});

it('marks the message centre while messages are unread', () => {
  render(<LinkImage info={{ function: { type: 'static', id: '4' } }} />);
  expect(screen.queryByTestId('unread-dot')).toBeNull();
  // The count changes after the first drawing, so the dot appears only if the block observes the
  // store.
  act(() =>
    runInAction(() => {
      userStore.un_read_count = 1;
    }),
  );
  expect(screen.getByTestId('unread-dot')).toBeOnTheScreen();
});

// Type 0 shows one picture and type 1 two, though three are given. In type 4 the first column
// holds the first and third picture, so the third is read before the second.
test.each([
  [0, ['甲']],
  [1, ['甲', '乙']],
  [2, ['甲', '乙', '丙']],
  [3, ['甲', '乙', '丙']],
  [4, ['甲', '丙', '乙']],
])('a picture box of type %i arranges its pictures by columns', (type, order) => {
  render(<PicBox config={[item('设置', {}, 'setting'), ...['甲', '乙', '丙'].map(title => item(title))]} type={type} />);
  expect(labels()).toEqual(order);
});

// Both cases save the page of tab 2, so the second one proves that a banner without a changeTopKey
// leaves the head's index at 0.
test.each([
  [2, 1],
  [undefined, 0],
])('the main banner of tab page %s colours its head by the slide', (changeTopKey, slide) => {
  jest.useFakeTimers();
  const page = { business_id: 1, page_name: 'Template', headComponent: [], bodyComponent: [] };
  const headColor = { colors: [], status_bar: [], index: 0, headerHeight: 300, bannerColor: true };
  appStore.savePage(2, { ...page, headColor });
  const banner = <MainBanner config={[item('', { height: '320' }, 'height'), item('甲'), item('乙')]} changeTopKey={changeTopKey} />;
  const { unmount } = render(banner);
  // An offset of two widths has to count as the slide with index 1, the second of the two.
  fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), { nativeEvent: { contentOffset: { x: 2 * Diment.size.width } } });
  act(() => jest.advanceTimersByTime(200));
  jest.useRealTimers();
  expect(appStore.pageAt(2).page?.headColor.index).toBe(slide);
  // Built again it begins with its first slide, and so does the head.
  unmount();
  render(banner);
  expect(appStore.pageAt(2).page?.headColor.index).toBe(0);
});

// The limits differ by type: four entries of type 0 still fit and five scroll, while type 3 holds
// ten. The entries are all drawn in either case.
test.each([
  [0, 4, false],
  [0, 5, true],
  [2, 9, true],
  [3, 10, false],
  [3, 11, true],
])('entries of type %i: %i of them scroll: %s', (type, count, scrolls) => {
  render(<EyesNav config={Array.from({ length: count }, (_, index) => item(`入口${index}`))} type={type} />);
  expect(screen.getAllByText(/入口/)).toHaveLength(count);
  expect(screen.queryByTestId('scroll-track') !== null).toBe(scrolls);
});

// The count includes the search. Five items are the pictures 0 to 3 and the search: 0 gives no
// button, 1 and 2 keep their titles, and 更多 ends the row.
test.each([
  [3, ['更多']],
  [4, ['1', '更多']],
  [5, ['1', '2', '更多']],
])('a mall head of %i items has the controls %j', (count, controls) => {
  render(<ZiyingNav config={[...Array.from({ length: count - 1 }, (_, index) => item(String(index))), search]} />);
  expect(labels()).toEqual(controls);
  fireEvent.press(screen.getByRole('search'));
  // The 3 belongs to the mall head itself, since item() sets 2 and the search entry has none.
  expect(navigationService.goToRoute).toHaveBeenCalledWith('search', { searchList: ['TB'], businessType: 3 });
});

// The first picture is no button here either; type 1 also drops the last icon.
test.each([
  [0, ['1', '2']],
  [1, ['1']],
])('a guide head of type %i has the icons %j', (type, icons) => {
  render(<TopNav config={[item('0'), item('1'), item('2'), search]} type={type} />);
  expect(labels()).toEqual(icons);
});

/**
 * Draws the head over slide 1 and returns the colour of a category, after checking that the place
 * has the same one. Slide 0 is black, so reading the wrong slide would give white ink on the pale
 * gradients.
 */
const ink = (markId: number | undefined, gradient: string[]) => {
  runInAction(() => {
    otoLocationStore.district = { id: 1, name: '芙蓉区' };
    appStore.page0 = { page: { headColor: { colors: [['#000', '#000', '#000'], gradient], index: 1 } } as never, time: 1 };
  });
  const headComponent = ['46', '8'].map(componentId => ({ componentId, componentProps: [] }));
  render(
    <InkedHead markId={markId}>
      <HeadBlocks model={readPage({ headComponent, bodyComponent: [] })} />
    </InkedHead>,
  );
  const { color } = StyleSheet.flatten(screen.getByText('美食').props.style);
  expect(screen.getByText('芙蓉区')).toHaveStyle({ color });
  return color;
};

test.each<[string, number | undefined, string[], string]>([
  ['a coloured slide', 0, ['#E4572E', '#FFA25C', '#FFF6EE'], '#fff'],
  ['a slide without colours', 0, ['#fff', '#fff', '#fff'], colors.title],
  ['a pale slide', 0, ['#FFE9E9', 'rgb(255, 246, 238)', '#eee'], colors.title],
  ['no gradient', 0, ['#000', '', '#000'], colors.title],
  ['a page that is no tab', undefined, ['#000', '#000', '#000'], colors.title],
])('categories and place stand out from a head with %s', (_, markId, gradient, color) => {
  expect(ink(markId, gradient)).toBe(color);
});

describe('the place in the head of local life', () => {
  // Without a longitude the stored name is the one shown during a search, as if no position had
  // been found yet.
  const show = (longitude: number | null, district = noPosition, city: string | null = null) => {
    runInAction(() => {
      appStore.userLocalInfo = { id: 1, name: longitude ? '长沙市' : '定位中', latitude: longitude, longitude };
      otoLocationStore.district = { id: 1, name: district };
      otoLocationStore.localData = { id: 1, name: city };
    });
    render(<OtoNav config={[item('0'), item('1'), search]} />);
  };

  // The district goes first, then the chosen city, then the place where the user was found;
  // noPosition as a district counts as none.
  test.each([
    ['芙蓉区', '杭州市', '芙蓉区'],
    [noPosition, '杭州市', '杭州市'],
    [noPosition, null, '长沙市'],
  ])('with the district %s and the city %s reads %s', async (district, city, name) => {
    show(112, district, city);
    await press(`位置：${name}`);
    expect(navigationService.goToRoute).toHaveBeenCalledWith('OtoLocaltion');
  });

  // The same tap that otherwise opens the choice of place starts a new search here, and the search
  // field leads nowhere.
  it('is looked for again while it is unknown, and nothing can be searched', async () => {
    show(null);
    await press('位置：定位中');
    fireEvent.press(screen.getByRole('search'));
    expect(locate).toHaveBeenCalled();
    expect(navigationService.goToRoute).not.toHaveBeenCalled();
  });
});
