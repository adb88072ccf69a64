import { picture } from '../pictures/address';

const tab = (key: string, name: string, business: number, pages: unknown) => ({
  key,
  config: {
    active_icon: picture('tab', `${key}-on`),
    unactive_icon: picture('tab', `${key}-off`),
    business_id: business,
    business_alias: name,
  },
  pages,
});

const banner = {
  id: '10',
  config_list: [
    {
      type: 'image',
      businessType: 1,
      config: {
        image: picture('banner', 1),
        status_bar: 'black',
        data: { colorA: '#FFE000', colorB: '#FFE98A', colorC: '#FFFFFF' },
        function: { type: 'static', id: 3, title: '搜索' },
      },
    },
    { type: 'height', businessType: 1, config: { height: '300' } },
  ],
};

/** The answer of /template/detail: one entry for each bottom tab. */
export const tabs = [
  tab('guide', '导购', 1, { head: [], body: [banner] }),
  tab('oto', '本地', 2, { head: [], body: [] }),
  tab('mall', '商城', 3, { head: [], body: [] }),
  tab('task', '任务', 0, 'dayTask'),
  tab('me', '我的', 0, 'me'),
];
