// Browser tests of the built web app (dist/web) against the sandbox server: `npm run e2e -- --slow 4 cart orders` runs the
// files with these words in their names at a quarter of the processor's speed.
import { existsSync, readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { chromiumPath } from './chromium.mjs';
import { ended, environment, run } from './processes.mjs';

if (!existsSync('dist/web/index.html')) {
  console.error('Build the web app first: npm run build:web');
  process.exit(1);
}
const { values, positionals: wanted } = parseArgs({ allowPositionals: true, options: { slow: { type: 'string', default: '1' } } });
const files = readdirSync('e2e')
  .filter(name => name.endsWith('.test.ts') && (wanted.length === 0 || wanted.some(word => name.includes(word))))
  .map(name => `e2e/${name}`);
if (files.length === 0) {
  console.error(`No browser tests have ${wanted.join(' or ')} in their names.`);
  process.exit(1);
}
// They mostly wait.
const atOnce = Math.max(3, availableParallelism() - 2);
const env = { ...environment, CHROMIUM_PATH: await chromiumPath(), SLOW_PROCESSOR: values.slow };
const args = ['--import', 'tsx', '--test', '--test-reporter=spec', `--test-concurrency=${atOnce}`, ...files];
process.exitCode = await ended(run('node', args, { env }));
