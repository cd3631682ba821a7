import type { Track } from '../world/track';
import { escaped, layout } from './layout';

const WIDTH = 335;
const HEIGHT = 260;
const EDGE = 44;

/** Cities on the map, for orientation. */
const cities: [name: string, longitude: number, latitude: number][] = [
  ['济南', 117.12, 36.65],
  ['青岛', 120.38, 36.07],
  ['潍坊', 119.16, 36.71],
  ['淄博', 118.05, 36.81],
  ['烟台', 121.45, 37.46],
  ['临沂', 118.36, 35.1],
  ['日照', 119.53, 35.42],
  ['泰安', 117.09, 36.2],
];

/** Converts coordinates to pixels, so that the whole route fits into the picture. */
function projection({ from, to }: Track) {
  const middle = [(from.longitude + to.longitude) / 2, (from.latitude + to.latitude) / 2];
  const scale = Math.min(
    (WIDTH - 2 * EDGE) / Math.max(0.2, Math.abs(to.longitude - from.longitude)),
    (HEIGHT - 2 * EDGE) / Math.max(0.2, Math.abs(to.latitude - from.latitude) * 1.24),
  );
  return (longitude: number, latitude: number) =>
    [
      WIDTH / 2 + (longitude - middle[0]) * scale,
      HEIGHT / 2 - (latitude - middle[1]) * 1.24 * scale,
    ] as const;
}

/** An invented road: a curve between two points. */
function roadBetween([fromX, fromY]: readonly [number, number], [toX, toY]: readonly [number, number]) {
  const bend = (share: number, aside: number) =>
    `${fromX + (toX - fromX) * share - (toY - fromY) * aside} ${fromY + (toY - fromY) * share + (toX - fromX) * aside}`;
  return `M${fromX} ${fromY} C${bend(0.3, 0.22)} ${bend(0.65, -0.2)} ${toX} ${toY}`;
}

function map(track: Track) {
  const place = projection(track);
  const [from, to] = [track.from, track.to].map(({ longitude, latitude }) => place(longitude, latitude));
  const road = roadBetween(from, to);
  const others = cities.map(([name, longitude, latitude]) => {
    const [x, y] = place(longitude, latitude);
    // The names stay clear of the edge and of the marks at both ends.
    const isNear = [from, to].some(end => Math.hypot(end[0] - x, end[1] - y) < 40);
    return isNear ? '' : `<circle cx="${x}" cy="${y}" r="2"/><text x="${x + 5}" y="${y - 8}">${name}</text>`;
  });
  const end = ([x, y]: readonly [number, number], mark: string, colour: string) =>
    `<circle cx="${x}" cy="${y}" r="10" fill="${colour}"/><text x="${x}" y="${y + 4}" class="mark">${mark}</text>`;
  return `<svg viewBox="0 0 ${WIDTH} ${HEIGHT}" role="img" aria-label="轨迹地图">
  <rect width="${WIDTH}" height="${HEIGHT}" fill="#e6ece3"/>
  <g fill="#8a9585" font-size="10">${others.join('')}</g>
  <path d="${road}" class="road"/>
  <path d="${road}" class="done" pathLength="1" stroke-dasharray="${track.done} 1"/>
  ${end(from, '起', '#666')}${end(to, '终', '#ffa632')}
  <circle id="truck" r="${track.done % 1 ? 7 : 0}" fill="#fff" stroke="#e88a00" stroke-width="4"/>
</svg>
<script>
  const road = document.querySelector('.road');
  const { x, y } = road.getPointAtLength(road.getTotalLength() * ${track.done});
  document.querySelector('#truck').setAttribute('transform', 'translate(' + x + ' ' + y + ')');
</script>`;
}

export function trackPage(track?: Track) {
  if (!track) return layout('车辆轨迹', '<h1>车辆轨迹</h1><p class="date">该时段没有轨迹</p>');
  const { plateNumber, driverName, kilometres, done, steps, from, to } = track;
  const way = `已行驶 ${Math.round(kilometres * done)} 公里，全程 ${kilometres} 公里`;
  return layout(
    '车辆轨迹',
    `<style>
  svg { display: block; width: 100%; margin: 8px 0 12px; border-radius: 8px; }
  .road, .done { fill: none; stroke: #fff; stroke-width: 6; }
  .done { stroke: #ffa632; stroke-width: 4; }
  .mark { fill: #fff; font-size: 11px; text-anchor: middle; }
  li { display: flex; justify-content: space-between; padding: 9px 0; border-bottom: 1px solid #eee; }
  li:first-child { color: #e88a00; font-weight: bold; }
  time { color: #999; font-size: 13px; font-weight: normal; }
</style>
<h1>${escaped(`${plateNumber} · ${driverName}`)}</h1>
<p class="date">${escaped(from.name)} → ${escaped(to.name)}<br>${way}</p>
${map(track)}
<ul>${steps.map(({ time, text }) => `<li>${escaped(text)}<time>${time.slice(0, 16)}</time></li>`).join('')}</ul>`,
  );
}
