/*
 * Checks that the form keeps its own subject and type when a page above it changes the shared
 * ones.
 */
import { screen } from '@testing-library/react-native';
import { enterModal } from '~/stores/enterModal';
import { comeBackTo } from '../comeBackTo';
import Entersigning from './Entersigning';

test('a personal application for a mall shop stays one after a local shop was opened above it', async () => {
  enterModal.subjectChange('zy');
  enterModal.typeChange(1);
  await comeBackTo(Entersigning, () => enterModal.subjectChange('oto'));
  // Serves as an assertion, since getByPlaceholderText throws when no such input is on the page.
  screen.getByPlaceholderText('请输入本人真实姓名');
  expect(enterModal).toMatchObject({ subjectType: 'zy', entertype: 1 });
});
