/*
 * Draws the icon for known, missing and unknown platforms and compares the picture that reaches
 * the image with the expected one.
 */
import { render, screen } from '@testing-library/react-native';
import { Images } from '~/theme/icons/images';
import { ChannelIcon } from './ChannelIcon';

test.each([
  ['JD', Images.icon_jd],
  [null, Images.icon_tm],
  ['', Images.icon_tm],
  ['unknown', Images.sou_photo],
])('the icon of platform %p', async (type, picture) => {
  await render(<ChannelIcon type={type} testID="icon" />);
  expect(screen.getByTestId('icon').props.source).toEqual(picture);
});
