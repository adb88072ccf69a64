/*
 * Checks two inputs of the withdrawal forms through what a user does: typing, erasing and leaving
 * a field. The code boxes are judged by their texts and by the calls of `onChange`, the company
 * name by its value before and after a blur.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { CodeDigitsInput } from './CodeDigitsInput';
import { FormInputCell } from './FormInputCell';

describe('the boxes of a code', () => {
  const box = (place: number) => screen.getByLabelText(`验证码第${place}位`);
  // Joined with bars so that empty boxes show: '1|2||' is a code of two characters in four boxes.
  const texts = () => [1, 2, 3, 4].map(place => box(place).props.value).join('|');
  const type = (place: number, text: string) => act(async () => void fireEvent.changeText(box(place), text));
  const erase = (place: number) => act(async () => void fireEvent(box(place), 'keyPress', { nativeEvent: { key: 'Backspace' } }));
  const onChange = jest.fn();

  beforeEach(async () => {
    onChange.mockClear();
    await render(<CodeDigitsInput len={4} onChange={onChange} />);
  });

  it('take a pasted code, as far as there are boxes', async () => {
    await type(1, '123456');
    expect(texts()).toBe('1|2|3|4');
    expect(onChange.mock.calls).toEqual([['1234']]);
  });

  it('hand the second character on, and lose them backwards', async () => {
    await type(1, '1');
    // Box 1 already holds '1', so its text grows to '12' and the '2' moves on to box 2.
    await type(1, '12');
    expect(texts()).toBe('1|2||');
    await erase(2); // deletes its own character by itself
    expect(texts()).toBe('1|2||');
    // Box 3 is empty, so Backspace there clears box 2.
    await erase(3);
    expect(texts()).toBe('1|||');
    await type(1, '');
    await erase(1);
    // The last Backspace, in an empty first box, adds no call.
    expect(onChange.mock.calls.flat()).toEqual(['1', '12', '1', '']);
  });
});

function CompanyForm() {
  const [name, setName] = useState('禾苗(A)');
  return <FormInputCell type="company_name" title="企业名称" value={name} onChangeText={setName} />;
}

it('keeps only the Chinese of a company name that was typed, and all of one that was looked at', async () => {
  await render(<CompanyForm />);
  const field = () => screen.getByLabelText('企业名称');
  const blur = () => act(async () => void fireEvent(field(), 'blur'));
  await blur();
  expect(field().props.value).toBe('禾苗(A)');
  await act(async () => void fireEvent.changeText(field(), '禾苗 Ltd2号'));
  await blur();
  // The space, 'Ltd' and '2' are gone.
  expect(field().props.value).toBe('禾苗号');
});
