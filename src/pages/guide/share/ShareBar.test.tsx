/*
 * Presses the channels of a rendered `ShareBar` and checks which host call, toast or moments guide
 * follows. `press` builds three pictures, marks the selected ones and answers the save with given
 * results, so no real album is needed. The first table covers sending to apps, the second saving
 * and posting.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { hostControl } from '~/host/control';
import * as guide from './momentsGuide';
import { ShareBar } from './ShareBar';
import type { SaveResults } from './sendPictures';

const toast = jest.spyOn(Toast, 'show').mockImplementation();
const one = jest.spyOn(guide, 'shareZhuanWxq').mockImplementation();
const several = jest.spyOn(guide, 'openWxq').mockImplementation();
beforeEach(() => {
  jest.clearAllMocks();
  hostControl.reset();
});
afterEach(() => {
  hostApp.os = 'android';
});

/**
 * Unless told otherwise, the save returns the selected addresses, which means that all were saved.
 */
async function press(channel: string, selected: string[], results: SaveResults = selected) {
  const pictures = ['a', 'b', 'c'].map(pict_url => ({ pict_url, status: selected.includes(pict_url) }));
  await render(<ShareBar content="文案" shareUrl={pictures} saveToPhoto={async () => results} />);
  await act(async () => {
    fireEvent.press(screen.getByText(channel));
    fireEvent.press(screen.getByText(channel)); // a double tap acts once
    // The permission and the save are awaited inside the bar, so their promises must settle before
    // the checks.
    await new Promise(setImmediate);
  });
}

const android = 'nativeMethod.shareMutileImage';
const iphone = 'toviShare.shareForIosSystemWithImageUrl';
const single = 'toviShare.share';

// The call depends on system, app and number of pictures. An empty selection still goes out to QQ:
// only saving and posting ask for one.
test.each([
  ['android', '微信好友', ['b'], android, ['wx', ['b']]],
  ['android', 'QQ', [], android, ['qq', []]],
  ['android', 'QQ空间', ['b'], single, ['文案', 'b', '', '', 4]],
  ['android', 'QQ空间', ['a', 'c'], android, ['qq_zone', ['a', 'c']]],
  ['ios', '微信好友', ['b'], single, ['文案', 'b', '', '', 2]],
  ['ios', 'QQ', ['a', 'b'], iphone, [['a', 'b']]],
] as const)('%s sends to %s the pictures %j', async (os, channel, selected, call, args) => {
  hostApp.os = os;
  await press(channel, [...selected]);
  expect(hostControl.callsTo(call)).toEqual([args]);
});

// Counts left out are zero. With ['a', false] saving reports a failure, but posting goes on with
// what was saved.
test.each<[string, string[], SaveResults, [toast?: string, one?: number, several?: number]]>([
  ['保存图片', ['a', 'b'], ['a', 'b'], ['保存成功']],
  ['保存图片', ['a', 'b'], ['a', false], ['保存失败，请检查权限']],
  ['保存图片', [], [], ['请选择图片']],
  ['微信朋友圈', ['a'], ['a'], [undefined, 1]],
  ['微信朋友圈', ['a', 'b'], ['a', false], [undefined, 0, 1]],
  ['微信朋友圈', ['a'], [false], ['保存失败，请检查权限']],
])('%s with %j, saved as %j', async (channel, selected, results, [text, ones = 0, severals = 0]) => {
  await press(channel, selected, results);
  expect(toast.mock.calls.map(([shown]) => shown)).toEqual(text ? [text] : []);
  expect([one.mock.calls.length, several.mock.calls.length]).toEqual([ones, severals]);
});
