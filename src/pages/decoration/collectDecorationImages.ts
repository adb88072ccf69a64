import { appStore } from '~/core/appStore';

/** Every picture of the decoration in the first five tab pages. */
export async function collectDecorationImages() {
  return [0, 1, 2, 3, 4]
    .map(index => appStore.pageAt(index).page)
    .flatMap(page => (page ? [...page.headComponent, ...page.bodyComponent] : []))
    .flatMap(component => component.componentProps)
    .filter(prop => prop.type === 'image' && prop.config.image)
    .map(prop => ({ businessType: prop.businessType, url: String(prop.config.image) }));
}
