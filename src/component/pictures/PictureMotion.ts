import { Animated, Easing } from 'react-native';
import { useNativeDriver } from '~/feedback/overlay/motion';

/** Seen from the middle of the viewer. */
export interface Point {
  x: number;
  y: number;
}

interface Size {
  width: number;
  height: number;
}

/** What the fingers ask for beyond moving pictures. */
export interface PictureMotionEvents {
  onTurn: (index: number) => void;
  onTap: () => void;
  onHold?: () => void;
}

/** A finger that moves less than this taps. */
const slop = 5;
const turnDistance = 10;
const holdTime = 500;
const doubleTapTime = 250;
/** A picture that was thrown glides on for as long as this at its last speed. */
const throwTime = 120;

const limit = (value: number, from: number, to: number) => Math.min(Math.max(value, from), to);

/** An animated number that can be read while it moves. */
class MovingNumber {
  readonly value: Animated.Value;
  at: number;

  constructor(start: number) {
    this.at = start;
    this.value = new Animated.Value(start);
    this.value.addListener(({ value }) => {
      this.at = value;
    });
  }

  set(to: number) {
    this.value.setValue(to);
  }

  glide(to: number) {
    Animated.timing(this.value, { toValue: to, duration: 240, easing: Easing.out(Easing.cubic), useNativeDriver }).start();
  }
}

/** Where one picture lies: enlarged about the middle of the viewer, then moved. */
export class Placement {
  readonly scale = new MovingNumber(1);
  readonly x = new MovingNumber(0);
  readonly y = new MovingNumber(0);
  /** The picture's size at scale 1, once it is known. */
  size?: Size;

  get isEnlarged() {
    return this.scale.at > 1.01;
  }
}

/**
 * Follows the fingers on a strip of pictures: one finger moves the enlarged picture and, where that has reached its edge,
 * the strip; two enlarge. One class decides all of it, because a list that turns pages by itself takes the touches that a
 * picture in it needs.
 */
export class PictureMotion {
  /** The strip's place, in pictures. */
  readonly strip: MovingNumber;
  frame: Size = { width: 1, height: 1 };
  private readonly placements: Placement[] = [];

  private fingers = 0;
  private moved = false;
  private pinched = false;
  private isSecondTap = false;
  /** Where fingers and pictures stood when a finger last came or went. */
  private from = { spot: { x: 0, y: 0 }, spread: 1, strip: 0, scale: 1, x: 0, y: 0 };
  private last = { time: 0, spot: { x: 0, y: 0 }, step: { x: 0, y: 0 }, duration: 1 };
  private hold?: ReturnType<typeof setTimeout>;
  private tap?: ReturnType<typeof setTimeout>;

  constructor(
    readonly count: number,
    public index: number,
    /** The next picture comes after half a width or a flick only, in place of any drag. */
    readonly turnsLate: boolean,
    public events: PictureMotionEvents,
  ) {
    this.strip = new MovingNumber(index);
  }

  placement(index: number) {
    this.placements[index] ??= new Placement();
    return this.placements[index];
  }

  /** Takes the fingers on the screen whenever they change. */
  follow(fingers: Point[]) {
    if (fingers.length === this.fingers) {
      if (fingers.length > 0) this.drag(fingers);
      return;
    }
    const begins = this.fingers === 0;
    this.fingers = fingers.length;
    clearTimeout(this.hold);
    if (fingers.length === 0) {
      if (this.moved) this.settle();
      else this.finishTap();
      return;
    }
    if (begins) {
      this.isSecondTap = this.tap !== undefined;
      clearTimeout(this.tap);
      this.tap = undefined;
      this.pinched = false;
    }
    this.pinched ||= fingers.length > 1;
    this.moved = this.pinched;
    if (!this.moved) this.hold = setTimeout(this.finishHold, holdTime);
    this.take(fingers);
  }

  stop() {
    clearTimeout(this.hold);
    clearTimeout(this.tap);
  }

  private take(fingers: Point[]) {
    const { scale, x, y } = this.placement(this.index);
    for (const moving of [this.strip, scale, x, y]) moving.set(moving.at);
    const { spot, spread } = measure(fingers);
    this.from = { spot, spread, strip: this.strip.at, scale: scale.at, x: x.at, y: y.at };
    this.last = { time: Date.now(), spot, step: { x: 0, y: 0 }, duration: 1 };
  }

  private drag(fingers: Point[]) {
    const { spot, spread } = measure(fingers);
    const { from, last, frame } = this;
    // The finger that leaves last after a pinch would tear the picture along.
    if (this.pinched && fingers.length === 1) return;
    if (!this.moved && Math.hypot(spot.x - from.spot.x, spot.y - from.spot.y) < slop) return;
    this.moved = true;
    clearTimeout(this.hold);
    const now = Date.now();
    this.last = {
      time: now,
      spot,
      step: { x: spot.x - last.spot.x, y: spot.y - last.spot.y },
      duration: Math.max(now - last.time, 1),
    };

    const placement = this.placement(this.index);
    const scale = from.scale * (fingers.length > 1 ? limit(spread / from.spread, 0.5 / from.scale, (1.5 * this.largest) / from.scale) : 1);
    // The point of the picture between the fingers stays there.
    const x = spot.x - ((from.spot.x - from.x) * scale) / from.scale;
    const y = spot.y - ((from.spot.y - from.y) * scale) / from.scale;
    placement.scale.set(scale);
    if (fingers.length > 1) {
      placement.x.set(x);
      placement.y.set(y);
      return;
    }
    const room = this.room(scale);
    const inside = limit(x, -room.x, room.x);
    placement.x.set(inside);
    placement.y.set(limit(y, -room.y, room.y));
    const strip = from.strip - (x - inside) / frame.width;
    const end = limit(strip, 0, this.count - 1);
    this.strip.set(end + (strip - end) / 3);
  }

  /** Brings everything to rest after the last finger has left. */
  private settle() {
    const { last } = this;
    const turn = this.turn();
    const placement = this.placement(this.index);
    if (turn !== 0) {
      this.place(placement, 1, { x: 0, y: 0 });
      this.index += turn;
      this.events.onTurn(this.index);
    } else {
      const scale = limit(placement.scale.at, 1, this.largest);
      const shrink = scale / placement.scale.at;
      // A finger that rests before it leaves doesn't throw.
      const speed = placement.isEnlarged && !this.pinched && Date.now() - last.time < 50 ? throwTime / last.duration : 0;
      this.place(placement, scale, {
        x: placement.x.at * shrink + last.step.x * speed,
        y: placement.y.at * shrink + last.step.y * speed,
      });
    }
    this.strip.glide(this.index);
  }

  /** 1 to the next picture, -1 to the one before. */
  private turn() {
    const moved = this.strip.at - this.from.strip;
    const way = Math.sign(moved);
    let needed = turnDistance / this.frame.width;
    if (this.placement(this.index).isEnlarged) needed = 0.25;
    else if (this.turnsLate) needed = way > 0 && this.last.step.x >= -3 ? 0.5 : 0;
    return Math.abs(moved) >= needed && this.index + way >= 0 && this.index + way < this.count ? way : 0;
  }

  private finishTap() {
    // The finger may have stopped the strip on its way.
    this.strip.glide(this.index);
    if (!this.isSecondTap) {
      this.tap = setTimeout(() => {
        this.tap = undefined;
        this.events.onTap();
      }, doubleTapTime);
      return;
    }
    const placement = this.placement(this.index);
    const scale = placement.isEnlarged ? 1 : this.closeUp;
    const { spot } = this.from;
    this.place(placement, scale, { x: spot.x * (1 - scale), y: spot.y * (1 - scale) });
  }

  private finishHold = () => {
    this.moved = true;
    this.events.onHold?.();
  };

  private place({ scale, x, y }: Placement, toScale: number, to: Point) {
    const room = this.room(toScale);
    scale.glide(toScale);
    x.glide(limit(to.x, -room.x, room.x));
    y.glide(limit(to.y, -room.y, room.y));
  }

  /** How far the present picture can move to either side at a scale. */
  private room(scale: number): Point {
    const { width, height } = this.placement(this.index).size ?? this.frame;
    return {
      x: Math.max(0, (width * scale - this.frame.width) / 2),
      y: Math.max(0, (height * scale - this.frame.height) / 2),
    };
  }

  /** A long, narrow picture becomes as wide as the viewer, to be read from top to bottom. */
  private get closeUp() {
    return Math.max(2, this.frame.width / (this.placement(this.index).size?.width ?? this.frame.width));
  }

  private get largest() {
    return 2 * this.closeUp;
  }
}

function measure(fingers: Point[]) {
  const [first = { x: 0, y: 0 }, second = first] = fingers;
  return {
    spot: { x: (first.x + second.x) / 2, y: (first.y + second.y) / 2 },
    spread: Math.max(Math.hypot(first.x - second.x, first.y - second.y), 1),
  };
}
