/*
 * Checks what shareInvitation hands to the host's share board, and that it stops with a toast when
 * no app is installed.
 */
import { Toast } from '~/feedback/Toast';
import { hostControl } from '~/host/control';
import { shareInvitation } from './shareInvitation';

const toast = jest.spyOn(Toast, 'show').mockImplementation();
/**
 * Reads the recorded calls anew each time, so call it after sharing.
 */
const shared = () => hostControl.callsTo('toviShare.shareboard');

// Drops the calls and answers of the test before, or the counts would mix.
beforeEach(() => hostControl.reset());

it('offers the platforms of the installed apps, with what there is to share', async () => {
  await shareInvitation({ image: 'poster.png' });
  // The key titile has to be spelled this way, as the title is expected to arrive through it.
  await shareInvitation({ content: '内容', image: 'a.png', url: 'u', titile: '标题' });
  expect(shared()).toEqual([
    ['', 'poster.png', '', '', [0, 2, 3, 4]],
    ['内容', 'a.png', 'u', '标题', [0, 2, 3, 4]],
  ]);
});

it('says that there is no app to share with', async () => {
  // Holds for each platform asked about, so none is left to offer.
  hostControl.answer('toviShare.isInstall', false);
  await shareInvitation();
  expect(toast).toHaveBeenCalledWith('没有安装相应的分享平台');
  expect(shared()).toEqual([]);
});
