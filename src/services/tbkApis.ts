export { goodsApi } from './goodsApi';
export { homeAPI } from './homeAPI';
export { hotlistAPI } from './hotlistAPI';
export { messageAPI } from './messageAPI';
export { searchAPI } from './searchAPI';
export { sucaiAPI } from './sucaiAPI';
