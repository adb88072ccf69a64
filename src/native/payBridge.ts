export { zarqPay as payBridge } from '~/host/zarqPay';
