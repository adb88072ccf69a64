export { toviAlbc as ToviAlbc } from '~/host/toviAlbc';
