/*
 * Pins that jdPictures takes the lazily loaded .jpg addresses alone, keeps their order and gives
 * them back as https.
 */
import { jdPictures } from './jdPictures';

test.each([
  ['<img data-lazyload="//img.example/a.jpg"><img data-lazyload="http://img.example/b.jpg">', ['a', 'b']],
  ['<img data-lazyload="//img.example/icon.png"><p title="x"><img data-lazyload="https://img.example/c.jpg">', ['c']],
  ['<img src="//img.example/d.jpg">', []],
])('%s', (html, names) => {
  expect(jdPictures(html)).toEqual(names.map(name => `https://img.example/${name}.jpg`));
});
