pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Darts.Ui

// A horse of light at a gallop, facing right, 500 long, its belly at the origin. It is drawn from its bones: each is a
// tapering limb between two joints [x, y, radius], and the legs go through the same eight poses in every stride.
Item {
  id: horse
  property real stride  // 1 is a whole one: hind, hind and fore, fore, and then no hoof on the ground
  property real leap    // 1: stretched out in the air
  property color color: Theme.lamp
  property color shade: Theme.dim(Theme.lamp, 0.62)

  // The angles of upper leg, lower leg, cannon and hoof from straight down, forwards positive; the first is a touch-down
  readonly property var fore: [[32, 32, 30, 45], [4, 4, 4, 30], [-26, -26, -28, -10], [-34, -50, -80, -110], [-8, -30, -115, -150], [34, 20, -85, -130], [62, 62, -10, -50], [55, 55, 40, 30]]
  readonly property var hind: [[48, 8, 38, 50], [30, -22, 2, 30], [6, -46, -30, 0], [-16, -58, -58, -60], [-4, -78, -50, -100], [24, -66, 0, -50], [52, -34, 30, 0], [62, -4, 48, 40]]
  readonly property var foreLeap: [78, 70, 20, -20]
  readonly property var hindLeap: [-30, -62, -70, -85]

  readonly property real gallop: 1 - leap
  readonly property real wave: 2 * Math.PI * stride
  readonly property real nod: 8 * gallop * Math.sin(wave + 0.6)
  readonly property string trunk: soft([[92, -8, 52], [20, 0, 52], [-40, -8, 45], [-94, -14, 50]])
  readonly property string head: soft([[96, -22, 44], [142, -66 + nod / 2, 31], [186, -108 + nod, 21], [206, -100 + nod, 21], [256, -62 + nod, 12], [262, -56 + nod, 11]])
  readonly property string ears: chain([[180, -124 + nod, 8], [176, -146 + nod, 2]]) + chain([[192, -124 + nod, 8], [192, -148 + nod, 2]])
  readonly property string tail: soft([[-132, -34, 12], [-172, -52 + 8 * Math.sin(wave), 17], [-220, -48 + 14 * Math.sin(wave - 1), 15], [-270, -34 + 20 * Math.sin(wave - 2), 3]])
  readonly property string mane: lock(0) + lock(1) + lock(2) + lock(3) + lock(4)

  function lock(i) {
    const x = 172 - 20 * i, y = -122 + 17 * i + nod * (1 - i / 5);
    return soft([[x, y, 13], [x - 36, y - 16 + 6 * Math.sin(wave - i), 9], [x - 66, y - 12 + 12 * Math.sin(wave - i - 1), 2]]);
  }
  function foreleg(phase, apart) {
    return leg(88, 8, pose(fore, phase, foreLeap, apart), [52, 66, 54], [34, 19, 11, 8]);
  }
  function hindleg(phase, apart) {
    return leg(-92, -8, pose(hind, phase, hindLeap, apart), [66, 70, 64], [46, 27, 12, 9]);
  }
  function pose(poses, phase, leaping, apart) {
    const at = (phase % 1 + 1) % 1 * 8, i = Math.floor(at);
    const running = between(poses[(i + 7) % 8], poses[i], poses[(i + 1) % 8], poses[(i + 2) % 8], at - i);
    return running.map((angle, k) => angle * gallop + (leaping[k] + apart) * leap);
  }
  function leg(x, y, angles, lengths, radii) {
    const joints = [[x, y, radii[0]]];
    for (let i = 0; i < 3; ++i) {
      x += lengths[i] * Math.sin(angles[i] * Math.PI / 180);
      y += lengths[i] * Math.cos(angles[i] * Math.PI / 180);
      joints.push([x, y, radii[i + 1]]);
    }
    const down = angles[3] * Math.PI / 180, sin = Math.sin(down), cos = Math.cos(down);
    const hoof = [[0, -8], [0, 8], [26, 17], [26, -13]].map(p => (x + p[0] * sin + p[1] * cos).toFixed(1) + " " + (y + p[0] * cos - p[1] * sin).toFixed(1));
    return chain(joints) + "M" + hoof.join("L") + "Z ";
  }

  function limb(x1, y1, r1, x2, y2, r2) {
    const way = Math.atan2(y2 - y1, x2 - x1), open = Math.acos(Math.max(-1, Math.min(1, (r1 - r2) / Math.hypot(x2 - x1, y2 - y1))));
    const point = (x, y, r, angle) => (x + r * Math.cos(angle)).toFixed(1) + " " + (y + r * Math.sin(angle)).toFixed(1);
    const arc = (r, large) => " A" + r + " " + r + " 0 " + (large ? 1 : 0) + " 1 ";
    return "M" + point(x1, y1, r1, way + open) + arc(r1, open < Math.PI / 2) + point(x1, y1, r1, way - open) + " L" + point(x2, y2, r2, way - open) + arc(r2, open > Math.PI / 2) + point(x2, y2, r2, way + open) + " Z ";
  }
  function chain(joints) {
    return joints.slice(1).map((joint, i) => limb(...joints[i], ...joint)).join("");
  }
  // The same without corners
  function soft(joints) {
    const last = joints.length - 1, smooth = [];
    for (let i = 0; i < last; ++i) {
      for (let part = 0; part < 1; part += 0.25)
        smooth.push(between(joints[Math.max(0, i - 1)], joints[i], joints[i + 1], joints[Math.min(last, i + 2)], part));
    }
    return chain(smooth.concat([joints[last]]));
  }
  // What lies a part of the way from b to c, on a smooth curve from a to d
  function between(a, b, c, d, part) {
    return b.map((_, k) => b[k] + part / 2 * (c[k] - a[k] + part * (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k] + part * (3 * (b[k] - c[k]) + d[k] - a[k]))));
  }

  component Fill: ShapePath {
    id: fill
    property string path
    strokeColor: "transparent"
    fillColor: horse.color
    fillRule: ShapePath.WindingFill
    PathSvg {
      path: fill.path
    }
  }
  Shape {
    y: -12 * horse.gallop * Math.cos(horse.wave + 0.75)
    rotation: 5 * horse.gallop * Math.sin(horse.wave + 2.2) - 14 * horse.leap
    Fill {
      path: horse.foreleg(horse.stride - 0.3, 14) + horse.hindleg(horse.stride, -12)
      fillColor: horse.shade
    }
    Fill {
      path: horse.foreleg(horse.stride - 0.5, 0) + horse.hindleg(horse.stride - 0.2, 0) + horse.trunk + horse.head + horse.ears + horse.tail + horse.mane
    }
  }
}
