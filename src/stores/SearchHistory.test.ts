/*
 * Runs word histories on the app's storage: what one instance adds reaches another with the same
 * key, and clearLocal leaves none of the histories in searchHistoryKeys behind.
 */
import { appStore } from '~/core/appStore';
import { SearchHistory, searchHistoryKeys } from './SearchHistory';
import './userStore';

it('puts new words in front or at the end of what another screen has stored', async () => {
  await new SearchHistory('zy_order_search').add('茶');
  const history = new SearchHistory('zy_order_search');
  await history.add('米', 'end');
  expect(history.words).toEqual(['茶', '米']);
  // 米 is stored already at the end, so adding it again moves it to the front instead of repeating
  // it.
  await history.add('米');
  expect(history.words).toEqual(['米', '茶']);
});

it('leaves no search to the next user', async () => {
  appStore.saveToken('first');
  appStore.addSearchRecord('茶');
  for (const key of searchHistoryKeys) await new SearchHistory(key).add('茶');
  appStore.clearLocal(); // as the server does when it refuses an old session
  const histories = searchHistoryKeys.map(key => new SearchHistory(key));
  await Promise.all(histories.map(history => history.load()));
  expect([...appStore.hisSearchKeys, ...histories.flatMap(history => history.words)]).toEqual([]);
});
