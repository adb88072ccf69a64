/*
 * Edits the shop's invoice details, described by a table of field rules and drawn in three groups.
 * The stored record is loaded first and supplies the starting values. What is typed gathers in a
 * ref as fields lose focus, while a second ref tracks the fields whose text is still a draft.
 * Saving waits until there are no drafts, lays the typed values over the stored record, sends the
 * whole and closes the page.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardTypeOptions } from 'react-native';
import { CheckedTextInput } from '~/component/forms/CheckedTextInput';
import { FormPage } from '~/component/forms/FormPage';
import { FormSection } from '~/component/forms/FormSection';
import { NoteBox } from '~/component/forms/NoteBox';
import { useScreen } from '~/core/useScreen';
import { failureTeller } from '~/feedback/failureTeller';
import { LoadingView } from '~/feedback/LoadingView';
import { useAnswer } from '~/feedback/useAnswer';
import { type ShopInvoiceInfo, shopDataService } from '~/services/shopDataService';

interface FieldRule {
  /**
   * Also makes the placeholder, by putting 请输入 in front, unless the rule brings its own.
   */
  label: string;
  maxLength: number;
  /**
   * Patterns in the table cover the whole text and accept an empty one, so a field may be left
   * blank.
   */
  reg?: RegExp;
  toast?: string;
  keyboardType?: KeyboardTypeOptions;
  /** When it isn't the label's. */
  placeholder?: string;
}

const chinese = { reg: /^[\u4E00-\u9FA5\uF900-\uFA2D]*$/, toast: '只可输入汉字' };
/**
 * The const assertion keeps keyboardType as the literal "numeric"; widened to a string, it would
 * no longer fit KeyboardTypeOptions.
 */
const digits = { reg: /^\d*$/, toast: '只可输入数字', keyboardType: 'numeric' } as const;

/**
 * The keys are the record's own field names, which ties each rule to the value it shows and saves.
 * Their order here is the order on the page.
 */
type Group = [title: string, fields: Partial<Record<keyof ShopInvoiceInfo, FieldRule>>];
const groups: Group[] = [
  [
    '开票信息',
    {
      tax_company_name: { label: '公司名称', maxLength: 50, ...chinese },
      tax_no: { label: '税号', maxLength: 20, reg: /^[A-Za-z0-9]*$/, toast: '只可输入数字和字母' },
      tax_company_address: { label: '公司地址', maxLength: 100 },
      tax_mobile: { label: '电话', placeholder: '请输入电话号码', maxLength: 12, keyboardType: 'numeric' },
      tax_bank_name: { label: '开户银行', maxLength: 100 },
      tax_bank_num: { label: '银行账号', maxLength: 19, ...digits },
    },
  ],
  [
    '电子发票',
    {
      tax_ele_mobile: { label: '手机号码', maxLength: 11, ...digits },
      tax_ele_email: { label: '邮箱地址', maxLength: 30, reg: /^[A-Za-z0-9.@]*$/, keyboardType: 'email-address' },
    },
  ],
  [
    '纸质发票',
    {
      tax_receive_name: { label: '收件人姓名', maxLength: 15, ...chinese },
      tax_receive_mobile: { label: '手机号码', maxLength: 11, ...digits },
      tax_receive_address: { label: '收件地址', maxLength: 100 },
    },
  ],
];

/** What the platform needs for its invoices to the shop. */
export default function ShopInvoicing() {
  const screen = useScreen();
  const answer = useAnswer();
  /** As the server has it; unknown after a failure. */
  const [stored, setStored] = useState<ShopInvoiceInfo>();
  // Turns true after a failed load as well, so the merchant gets the form in either case.
  const [isReady, setReady] = useState(false);
  // Kept in a ref because nothing drawn by this page depends on it. It holds just the fields that
  // have lost focus, so the rest keep their stored values on saving.
  const typed = useRef<Partial<ShopInvoiceInfo>>({});
  // Names of fields with a text not yet accepted; a single one is enough to hold back the save.
  const drafts = useRef(new Set<string>());
  useEffect(() => {
    const tell = failureTeller();
    let isOpen = true;
    shopDataService
      .getInvoice()
      .then(
        answer => isOpen && setStored(answer),
        error => isOpen && tell(error),
      )
      .finally(() => isOpen && setReady(true));
    return () => {
      isOpen = false;
    };
  }, []);

  // Typed values come last in the merge and win. A stored tax_no "A1" and tax_mobile "5" with a
  // typed tax_mobile "7" are sent as "A1" and "7". If the second attempt to read the record fails,
  // nothing is sent.
  const save = async () => {
    // Without the stored record, whatever wasn't typed again would be lost.
    const before = stored ?? (await shopDataService.getInvoice());
    setStored(before);
    await shopDataService.setInvoice({ ...before, ...typed.current });
    screen.close();
  };
  // The keyboard goes first because that makes the focused field blur, and its text reaches typed
  // only through onBlur.
  const press = () => {
    Keyboard.dismiss();
    // Leaving the field has just told what is wrong with it.
    if (drafts.current.size === 0) void answer(save);
  };

  const field = (name: keyof ShopInvoiceInfo, { label, placeholder = `请输入${label}`, ...rule }: FieldRule, isLast: boolean) => (
    <CheckedTextInput
      key={name}
      type="input"
      title={label}
      value={stored?.[name]}
      placeholder={placeholder}
      hideSign
      hideLine={isLast}
      {...rule}
      onBlur={text => {
        typed.current[name] = text;
      }}
      onDraft={isDraft => void (isDraft ? drafts.current.add(name) : drafts.current.delete(name))}
    />
  );
  // There is no save button while the record loads, and no field that could be filled in before
  // its stored value is known.
  if (!isReady) return <FormPage title="开票信息" foot={<LoadingView.Default />} />;
  return (
    <FormPage title="开票信息" button={{ text: '保存', onPress: press }}>
      <NoteBox text="如有需要进行使用解决无票支出的发布需求任务功能时，建议全部 填写一下企业的开票信息，以便平台开具发票！" />
      {groups.map(([title, fields]) => {
        // Object.entries gives its keys as plain strings, so the cast restores the field names
        // that the table's type guarantees.
        const rows = Object.entries(fields) as [keyof ShopInvoiceInfo, FieldRule][];
        return (
          <FormSection key={title} title={title}>
            {rows.map(([name, rule], index) => field(name, rule, index === rows.length - 1))}
          </FormSection>
        );
      })}
    </FormPage>
  );
}
