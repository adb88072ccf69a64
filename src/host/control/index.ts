/** On phones nothing is recorded: the modules there are real. */
export { hostControl } from './hostControl';
