// npm test: everything that must hold before a change lands. `npm test -- unit e2e` runs only the named steps.
import { ended, run } from './processes.mjs';

// A log file is no place for colours.
const plain = process.stdout.isTTY ? [] : ['--colors=off'];

const steps = {
  lint: ['npx', ['--no-install', 'biome', 'ci', ...plain, '.']],
  types: ['npx', ['--no-install', 'tsc', '--noEmit']],
  unit: ['npx', ['--no-install', 'jest']],
  web: ['npm', ['run', '--silent', 'build:web']],
  android: ['npm', ['run', '--silent', 'build:android']],
  e2e: ['node', ['tools/e2e.mjs']],
};

const wanted = process.argv.slice(2);
const unknown = wanted.filter(name => !(name in steps));
if (unknown.length > 0) {
  console.error(`Unknown step: ${unknown.join(', ')}. There are ${Object.keys(steps).join(', ')}.`);
  process.exit(1);
}

for (const [name, [command, args]] of Object.entries(steps)) {
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  console.log(`\n── ${name}`);
  const code = await ended(run(command, args));
  if (code !== 0) {
    console.error(`\n${name} failed.`);
    process.exit(code);
  }
}
console.log('\nAll checks passed.');
