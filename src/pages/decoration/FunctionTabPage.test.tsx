/*
 * Renders the tab component with a mocked login check, navigator and page table, and looks at who
 * gets the page and who gets the sign-in prompt. The tests go through `show`, which must set the
 * token before it renders, because the component takes its first state from it. By default the
 * check answers true, so a test changes only what it is about.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { appStore } from '~/core/appStore';
import { navigationService } from '~/core/navigationService';
import { userCenterApi } from '~/services/userCenterApi';
import { FunctionTabPage } from './FunctionTabPage';
import type { FunctionPageProps } from './functionPages';

jest.mock('~/services/userCenterApi', () => ({ userCenterApi: { checkLogin: jest.fn() } }));
jest.mock('~/core/navigationService', () => ({ navigationService: { resetMain: jest.fn() } }));
// The pages print their props as JSON, which drops undefined values: `nearby` is plain, gets
// `isTab` undefined and so prints the business name alone. `Text` is required inside the factory
// because Jest hoists the mock above the imports.
jest.mock('./functionPages', () => {
  const { Text } = jest.requireActual('react-native');
  const load = async () => ({ default: (props: FunctionPageProps) => <Text>{JSON.stringify(props)}</Text> });
  return { functionPages: { me: { load }, zyCar: { load }, nearby: { load, plain: true } } };
});

const checkLogin = jest.mocked(userCenterApi.checkLogin);
const prompt = '请先登录后再查看内容';
const show = async (pageName: string, token = 'token') => {
  appStore.token = token;
  render(<FunctionTabPage pageName={pageName} businessName="商城" />);
  // Lets the login check and the lazy page settle inside `act`; without it the assertions would
  // meet the blank or loading state.
  await act(async () => {});
};

beforeEach(() => {
  jest.clearAllMocks();
  checkLogin.mockResolvedValue(true);
});

test.each([
  ['zyCar', '{"businessName":"商城","isTab":true}'],
  ['nearby', '{"businessName":"商城"}'],
])('the page %s gets what a tab gives it', async (pageName, props) => {
  await show(pageName);
  expect(screen.getByText(props)).toBeOnTheScreen();
});

it('shows nothing for an unknown page', async () => {
  await show('unknown');
  expect(screen.queryByText(/./)).toBeNull();
});

it('asks a signed-out user to sign in, without asking the server', async () => {
  jest.useFakeTimers();
  await show('zyCar', '');
  expect(checkLogin).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('立即登录'));
  act(() => jest.advanceTimersByTime(1000));
  // Comes before the last assertion, so that its failure can't leave the later tests on a fake
  // clock.
  jest.useRealTimers();
  expect(navigationService.resetMain).toHaveBeenCalledTimes(1);
});

it('asks a user whose session has ended', async () => {
  // Drops the token and then rejects with 401, and the prompt must follow. The 500 in the next
  // test leaves the token in place, and there the page must still open.
  checkLogin.mockImplementation(async () => {
    appStore.token = '';
    throw { code: 401 };
  });
  await show('zyCar');
  expect(screen.getByText(prompt)).toBeOnTheScreen();
});

it('takes a check that failed for no answer', async () => {
  checkLogin.mockRejectedValue({ code: 500 });
  await show('zyCar');
  expect(screen.getByText(/isTab/)).toBeOnTheScreen();
});

it('shows the personal page to everybody', async () => {
  await show('me', '');
  expect(screen.getByText(/isTab/)).toBeOnTheScreen();
});
