import { shopApiClient } from '~/http/shopApiClient';
import { recordOf } from '~/utils/replies';

/** What the platform needs for invoices to the shop. The server's record may hold more. */
export interface ShopInvoiceInfo {
  tax_company_name: string;
  tax_no: string;
  tax_company_address: string;
  tax_mobile: string;
  tax_bank_name: string;
  tax_bank_num: string;
  tax_ele_mobile: string;
  tax_ele_email: string;
  tax_receive_name: string;
  tax_receive_mobile: string;
  tax_receive_address: string;
}

const noInvoice: ShopInvoiceInfo = {
  tax_company_name: '',
  tax_no: '',
  tax_company_address: '',
  tax_mobile: '',
  tax_bank_name: '',
  tax_bank_num: '',
  tax_ele_mobile: '',
  tax_ele_email: '',
  tax_receive_name: '',
  tax_receive_mobile: '',
  tax_receive_address: '',
};

/** The shop's own data on the merchant server. */
export const shopDataService = {
  getInvoice: (params: object = {}) =>
    shopApiClient.get('/api/setting/get-invoice', params).then(answer => recordOf<ShopInvoiceInfo>(answer, noInvoice)),
  setInvoice: (params: ShopInvoiceInfo) => shopApiClient.post('/api/setting/set-invoice', params),
};
