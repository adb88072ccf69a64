export { toviShanyan as ToviShanyan } from '~/host/toviShanyan';
