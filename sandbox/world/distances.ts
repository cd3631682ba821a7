interface Point {
  longitude: number | string;
  latitude: number | string;
}

/** The way between two points in kilometres, by motorway, as trucks go; for birds it is a third shorter. */
export function kilometres(from: Point, to: Point) {
  const north = (Number(to.latitude) - Number(from.latitude)) * 111;
  const east = (Number(to.longitude) - Number(from.longitude)) * 90;
  return Math.round(Math.hypot(north, east) * 1.44);
}
