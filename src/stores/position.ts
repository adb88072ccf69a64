import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { hostApp } from '~/host/app';
import { type Fix, positioning } from '~/host/positioning';
import { reqLocal } from '~/native/permissions';
import { type City, fetchCityCode } from '~/services/areaApi';
import { type LocalResolution, noPosition, otoLocationStore } from './otoLocationStore';

/** Gets the local-life district found, or nothing when location access was refused. Called again at later fixes. */
type Done = (resolution?: LocalResolution) => void;

const nowhere = { id: 0, latitude: null, longitude: null };

/** After this many metres the city is looked up again. */
const cityThreshold = 500;
const earthRadius = 6378.137;

const radians = (degrees: number | null) => ((degrees ?? 0) * Math.PI) / 180;

interface Place {
  latitude: number | null;
  longitude: number | null;
}

/** In metres. An unknown coordinate counts as 0. */
export function distanceBetween(from: Place, to: Place) {
  const [lat1, lat2] = [radians(from.latitude), radians(to.latitude)];
  const a = lat1 - lat2;
  const b = radians(from.longitude) - radians(to.longitude);
  const arc = 2 * Math.asin(Math.sqrt(Math.sin(a / 2) ** 2 + Math.cos(lat1) * Math.cos(lat2) * Math.sin(b / 2) ** 2));
  return Number((arc * earthRadius).toFixed(4)) * 1000;
}

function positionFailed(done: Done, place: Place = nowhere) {
  appStore.changeUserLocalInfo({ name: noPosition, id: 0, latitude: place.latitude, longitude: place.longitude });
  void otoLocationStore.changeLocal({ name: noPosition, ...nowhere }, done);
}

async function lookUpCity(fix: Fix, done: Done) {
  const { latitude, longitude, address, district = '' } = fix;
  let city: City | undefined;
  try {
    [city] = await fetchCityCode({ city_code: fix.cityCode });
  } catch {
    // Handled like an empty answer.
  }
  if (!city) {
    // The map of workers needs no city.
    if (!appStore.nearByLocation.latitude) appStore.changeLocation({ address, latitude, longitude });
    positionFailed(done, fix);
    return;
  }
  const place = { name: city.name, id: city.id, latitude, longitude };
  appStore.changeUserLocalInfo(place);
  void otoLocationStore.changeLocal({ ...place, districtName: district }, done);
  appStore.changeLocation({ address, latitude, longitude });
}

function onFix(fix: Fix, done: Done) {
  if (!fix.cityCode) {
    // Any other fix without a city is passed over; positioning goes on.
    if (fix.errorCode === 1) positionFailed(done);
    return;
  }
  // A look-up that failed is made again.
  if (!otoLocationStore.localData.id || distanceBetween(appStore.userLocalInfo, fix) > cityThreshold) void lookUpCity(fix, done);
  else appStore.changeUserLocalInfo({ ...appStore.userLocalInfo });
}

/** All who asked where the user is hear of later places, too. */
const followers = new Set<Done>();
const tellAll: Done = resolution => {
  for (const done of followers) done(resolution);
};
let stopListening = noop;

/** Starts positioning. `done` is called for the rest of the run. */
export async function geolocationInit(done: Done = noop) {
  const { amap_ios_app_key, amap_android_app_key } = appStore.appConfig;
  try {
    await positioning.init({ ios: amap_ios_app_key, android: amap_android_app_key });
  } catch {
    positionFailed(done);
    return;
  }
  appStore.isLocalInit = true;
  if (hostApp.os === 'ios') {
    positioning.setNeedsReGeocode(true);
    positioning.setDistanceFilter(500);
  } else {
    positioning.setInterval(60_000);
  }
  followers.add(done);
  stopListening();
  stopListening = positioning.onFix(fix => onFix(fix, tellAll));
  positioning.start();
}

/** Asks for location access, then starts positioning. `needDialog`: a refusal for good offers the system settings. */
export function startRequestLocation(done: Done = noop, needDialog = true) {
  appStore.changeUserLocalInfo({ name: '定位中', ...nowhere });
  reqLocal(
    () => void geolocationInit(done),
    () => {
      appStore.changeUserLocalInfo({ name: noPosition, ...nowhere });
      done();
    },
    needDialog,
  );
}
