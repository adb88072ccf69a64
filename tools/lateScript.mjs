// Takes the script that screens share out of a web build's start: node tools/lateScript.mjs dist/web
// The bundler lets the page wait for it, though the first page needs none of it and it grows with every screen. Here it
// becomes a hint to the browser to fetch it when idle; src/host/app/screenScripts.ts runs it before the first other screen.
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

const file = join(process.argv[2], 'index.html');
const html = await readFile(file, 'utf8');
const late = html.replace(
  /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/,
  '<link id="shared-script" rel="prefetch" as="script" href="$1">',
);
if (late === html) throw new Error(`${file} has no shared script; has the bundler changed its names?`);
await writeFile(file, late);
