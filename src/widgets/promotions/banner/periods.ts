import type { BannerImage } from "../../../webapi/parsers/banners-data-parser";

/** The moment of a server's text, which is in UTC; NaN when there is none. */
const toMoment = (stamp: string | null): number => Date.parse(`${stamp?.replace(" ", "T")}Z`);

/** The banners that are switched on now, and when that will change; Infinity for never. */
export function chooseBanners(banners: readonly BannerImage[], now: number) {
  const active = banners.filter(({ active }) => active);
  const periods = active.filter(({ useStamp }) => useStamp).flatMap((banner) => getPeriod(banner));
  return {
    shown: active.filter((banner) => isInPeriod(banner, now)),
    change: Math.min(...periods.filter((moment) => moment > now)),
  };
}

const getPeriod = ({ startStamp, endStamp }: BannerImage) => [toMoment(startStamp), toMoment(endStamp)] as const;

function isInPeriod(banner: BannerImage, now: number): boolean {
  const [start, end] = getPeriod(banner);
  // A side without a moment is open: nothing is before or after it.
  return !banner.useStamp || !(now < start || now >= end);
}
