/*
 * Two small subclasses, one of the screen's base class and one of the part's, throw the error they
 * are given, and the tests check which fallback stands in their place. Reports are read back from
 * the calls that the host control has recorded, so it is reset before each test.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { hostControl } from '~/host/control';
import { CatchErrorComponent, CatchErrorPureComponent } from './CatchError';

interface Props {
  error?: unknown;
}
class Payment extends CatchErrorComponent<Props> {
  errorPath = 'DemandPayment';
  childRender() {
    if (this.props.error) throw this.props.error;
    return <Text>paid</Text>;
  }
}
class Row extends CatchErrorPureComponent<Props> {
  childRender(): never {
    throw this.props.error;
  }
}

const reports = () => hostControl.callsTo('nativeMethod.errorUpload').map(([text]) => JSON.parse(String(text)));
beforeEach(() => {
  hostControl.reset();
  jest.spyOn(console, 'error').mockImplementation(); // the browser's uploader writes there
});

test('a failing screen reports each error once and comes back when it can be drawn again', () => {
  const error = new TypeError('no price');
  const text = '组件DemandPayment-----TypeError: no price';
  render(<Payment error={error} />);
  // The second drawing throws the same object, which the component still holds in `err`, so
  // nothing is uploaded again.
  screen.rerender(<Payment error={error} />);
  screen.getByText(text);
  screen.getByText('返回');
  expect(reports()).toEqual([text]);
  // Errors are compared by identity: an equal message in a new object is reported anew.
  screen.rerender(<Payment error={new TypeError('no price')} />);
  expect(reports()).toEqual([text, text]);
  screen.rerender(<Payment />);
  screen.getByText('paid');
});

test.each([
  [new Error('bad row'), 'Error: bad row'],
  ['', '组件加载失败'],
])('a failing part shows its own error in its place', (error, text) => {
  render(<Row error={error} />);
  screen.getByText(text);
  expect(screen.queryByText('返回')).toBeNull();
});
