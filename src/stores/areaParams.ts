import { appStore } from '~/core/appStore';
import { noPosition } from './otoLocationStore';

interface Place {
  id?: number | string | null;
  name?: string | null;
}

/** Where goods of local life are asked for: the chosen district, else the city. Nothing while no place is known. */
export function getDiffList(district: Place, chosenCity: Place, locatedCity: Place): Record<string, number | string | null | undefined> {
  const { latitude, longitude } = appStore.userLocalInfo;
  const position = { lat: latitude ?? 0, lon: longitude ?? 0 };
  if (district.name !== noPosition) return { ...position, district_id: district.id };
  if (locatedCity.name !== chosenCity.name) return { ...position, city_id: chosenCity.id ?? '' };
  return locatedCity.name === noPosition ? {} : { ...position, city_id: locatedCity.id ?? '' };
}
