interface Point {
  longitude: number | string;
  latitude: number | string;
}

/** The distance by road in kilometres: the straight line times 1.44. */
export function kilometres(from: Point, to: Point) {
  const north = (Number(to.latitude) - Number(from.latitude)) * 111;
  const east = (Number(to.longitude) - Number(from.longitude)) * 90;
  return Math.round(Math.hypot(north, east) * 1.44);
}
