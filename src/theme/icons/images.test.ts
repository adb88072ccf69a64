/*
 * Checks the picture table against the manifest, and the PNG files under `src` for their content
 * and their Android names.
 */
import { readdirSync, readFileSync } from 'node:fs';
// @ts-expect-error the package has no types for this file
import { getAndroidResourceIdentifier } from '@react-native/assets-registry/path-support';
import manifest from '../../../tools/pictures/manifest.json';
import { Images } from './images';

const pictures = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(file => file.endsWith('.png'));

test('the table holds every picture that is drawn, each a file of its own', () => {
  expect(Object.keys(Images).sort()).toEqual(Object.keys(manifest).sort());
  // As text, equal pictures collapse in the set even if they are separate objects.
  const files = Object.values(Images).map(picture => JSON.stringify(picture));
  expect(new Set(files).size).toBe(files.length);
});

test('every picture is a PNG', () => {
  // The extension proves nothing, so the PNG signature in the first eight bytes is compared.
  const broken = pictures.filter(file => readFileSync(`src/${file}`).subarray(0, 8).toString('hex') !== '89504e470d0a1a0a');
  expect(broken).toEqual([]);
});

test('no two pictures get the same name on Android', () => {
  const owner = new Map<string, string>();
  const clashes = pictures.filter(file => {
    const [, folder = '', name = ''] = file.match(/^(.*)\/(.*)\.png$/) ?? [];
    // Android flattens folder and name into one lower-case identifier: `a/Bar.png` and `a/bar.png`
    // would collide.
    const resource = getAndroidResourceIdentifier({ httpServerLocation: `/assets/src/${folder}`, name });
    // Must be read before the `set` below, or every picture would count as a clash.
    const taken = owner.has(resource);
    owner.set(resource, file);
    return taken;
  });
  expect(clashes).toEqual([]);
});
