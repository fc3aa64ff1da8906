import QtQuick
import Darts.Ui

// A film is a function of its time. It comes out of the dark and ends with the arena, the ground of every screen of the app.
// The origin of `stage` is the middle of the picture, its unit the pixel of a picture 1080 high; what matters stays within 540 of it.
Rectangle {
  id: film
  property real length     // in seconds
  property real time
  property int moments: 8  // in a frame; more for what is very fast
  property real dark       // 1: only the arena is left
  default property alias content: stage.data
  color: Theme.arena

  // From 0 at a moment to 1 some seconds later: evenly, ever faster, ever slower, from rest to rest.
  function share(from, seconds) {
    return Math.max(0, Math.min(1, (time - from) / seconds));
  }
  function fly(from, seconds) {
    return Math.pow(share(from, seconds), 3);
  }
  function glide(from, seconds) {
    return 1 - Math.pow(1 - share(from, seconds), 4);
  }
  function move(from, seconds) {
    const x = share(from, seconds);
    return x < 0.5 ? 4 * x * x * x : 1 - Math.pow(2 - 2 * x, 3) / 2;
  }
  // What a blow leaves: 1, and soon 0; and the same, to and fro.
  function blow(at, seconds) {
    return time < at ? 0 : Math.exp(-4 * (time - at) / seconds);
  }
  function shake(at, seconds, times) {
    return blow(at, seconds) * Math.sin(2 * Math.PI * times * (time - at) / seconds);
  }

  Item {
    id: stage
    x: film.width / 2
    y: film.height / 2
    scale: film.height / 1080
  }
  Rectangle {
    anchors.fill: parent
    color: Theme.arena
    opacity: film.dark
  }
}
