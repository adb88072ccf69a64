/*
 * Presses through the participant grid's unfold and fold buttons, reading which of the two are on
 * screen after each step.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ParticipantGrid } from './ParticipantGrid';

const people = (count: number) => Array.from({ length: count }, () => ({}));
const buttons = () => ['查看更多', '收起'].filter(text => screen.queryByText(text));

// With 60 people the grid shows 16, then 56, then all 60, so the unfold button goes after the
// second press.
test('60 participants unfold in two steps and fold again', () => {
  render(<ParticipantGrid data={people(60)} />);
  expect(buttons()).toEqual(['查看更多']);
  fireEvent.press(screen.getByText('查看更多'));
  expect(buttons()).toEqual(['查看更多', '收起']);
  fireEvent.press(screen.getByText('查看更多'));
  expect(buttons()).toEqual(['收起']);
  fireEvent.press(screen.getByText('收起'));
  expect(buttons()).toEqual(['查看更多']);
});

test('two rows need no button', () => {
  render(<ParticipantGrid data={people(16)} />);
  expect(buttons()).toEqual([]);
});
