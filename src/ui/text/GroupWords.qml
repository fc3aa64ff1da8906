pragma Singleton
import QtQuick

// Words of one kind that stand side by side have one size: the largest at which each of them fits its place.
FontMetrics {
  readonly property real least: Math.max(1, 0.5 * Theme.caption)
  font {
    family: Theme.words
    pixelSize: 100
    weight: Font.DemiBold
  }

  // In letters' heights.
  function widthOf(text: string): real {
    return advanceWidth(text) / font.pixelSize;
  }

  // Of its line: Chinese, Japanese and Korean ones are higher than the others.
  function heightOf(text: string): real {
    return boundingRect(text).height / font.pixelSize;
  }

  function longest(texts: var): real {
    return Math.max(...Array.from(texts).map(text => widthOf(text)), 0.1);
  }

  // Each in one line.
  function sizeOf(texts: var, width: real, most: real): real {
    return Math.max(least, Math.min(most, Math.floor(width / longest(texts))));
  }

  // Players' names: a very long one gets smaller alone.
  function nameSize(names: var, width: real, most: real): real {
    return Math.max(0.6 * most, sizeOf(names, width, most));
  }
  // The app's own, "Player 2" and "Robot-1 Lv3", are never cut.
  function leastOfName(name: string, typed: real): real {
    return / (Lv|niv)?\d$/.test(name) ? least : typed;
  }

  // Each in as many lines as its text allows and the place has room for. `lineHeight` is that of the `Text` itself.
  function sizeInLines(texts: var, place: size, most: real, lineHeight: real): real {
    const all = Array.from(texts).map(text => partsOf(text));
    const tallest = Math.max(...Array.from(texts).map(text => heightOf(text)));
    const lineAt = size => Math.max(1.2 * size, lineHeight * (tallest * size + 1));  // it is rounded up
    const isFitting = size => all.every(parts => {
      const lines = linesFrom(parts, place.width / size);
      return lines.length * lineAt(size) <= place.height && lines.every(line => line.width * size <= place.width);
    });
    let size = Math.floor(most);
    while (size > least && !isFitting(size))
      --size;
    return Math.max(least, size);
  }

  // A text's lines where they have this room, in letters' heights.
  function linesOf(text: string, room: real): string {
    return linesFrom(partsOf(text), room).map(line => line.text).join("\n");
  }

  // A text may break at blanks, hyphens, middle dots, U+200B and soft hyphens, but never before a short rest, as in Shoot-out.
  function partsOf(text: string): var {
    const parts = text.match(/(?:[^ \-・\u200b\u00ad]|-(?=.{0,4}(?: |$)))+[ \-・\u200b\u00ad]*/g) ?? [];
    return parts.map(part => {
      const shown = part.replace(/[\u200b\u00ad]/g, "");
      const last = part.endsWith("\u00ad") ? shown + "-" : shown.trim();
      return {
        text: shown,
        width: widthOf(shown),
        last: last,  // how it stands at the end of a line
        lastWidth: widthOf(last)
      };
    });
  }
  function linesFrom(parts: var, room: real): var {
    const lines = [];
    let start = "", used = 0;
    parts.forEach((part, index) => {
      const isEnd = index === parts.length - 1;
      const width = isEnd ? part.width : part.lastWidth;
      if (start && used + width > room)
        start = "", used = 0;
      if (!start)
        lines.push({});
      lines[lines.length - 1] = {
        text: start + (isEnd ? part.text : part.last),
        width: used + width
      };
      start += part.text;
      used += part.width;
    });
    return lines;
  }
}
