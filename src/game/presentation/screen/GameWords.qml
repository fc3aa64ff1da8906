pragma Singleton
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// How the screens of all games put a GameScreenState into words and colours.
QtObject {
  readonly property var inSigns: ({
      "double": Texts.doubleIn,
      "triple": Texts.tripleIn,
      "master": Texts.masterIn
    })
  readonly property var outSigns: ({
      "double": Texts.doubleOut,
      "triple": Texts.tripleOut,
      "master": Texts.masterOut
    })

  // "25/50" names a game only together with its family.
  function name(screen: GameScreenState): string {
    return screen.gameName.includes("/") ? screen.title + " " + screen.gameName.trim() : screen.gameName;
  }
  function names(screen: GameScreenState): var {
    return Array.from(screen.sides).slice(0, screen.sideCount).map(side => side.name);
  }
  function round(screen: GameScreenState, name: string): string {
    return name + " " + screen.round + (screen.roundLimit > 0 ? "/" + screen.roundLimit : "");
  }
  function average(screen: GameScreenState, side: SideState): string {
    return side.line ?? (screen.isShowBPR ? "BPR " + side.average : (screen.isShowMPR ? "MPR " : "PPD ") + side.average.toFixed(2));
  }
  // A lamp is dark from the prompt until its player may throw, or his name would stand on the light of the one before.
  function isLampOn(screen: GameScreenState): bool {
    return screen.bustStage === 0 && !screen.isPromptShown && !screen.isNextPlayerShown;
  }
  // The colours of a board that belongs to who has won, or is shared out among those who are level. From one field on, it
  // may have lit up only so far to both sides.
  function litBoard(order, shades, from = "", reached = 10): var {
    const start = Math.max(0, order.indexOf(Number(from.replace(/\D/g, ""))));
    const colors = {};
    order.forEach((number, place) => {
      const way = Math.abs(place - start);
      if (shades.length === 0 || Math.min(way, 20 - way) > reached)
        return;
      const shade = Qt.color(shades[Math.floor((place + 10) % 20 * shades.length / 20)]);
      colors[number] = shade;
      colors["D" + number] = Theme.dim(shade, 0.7);
      colors["T" + number] = Theme.dim(shade, 0.5);
    });
    return colors;
  }
  // What stands under a name.
  function detail(screen: GameScreenState, side: SideState): string {
    return side.isOut ? Texts.isOut : side.partner ? Texts.fill(Texts.withPartner, side.partner) : average(screen, side);
  }
  function rules(screen: GameScreenState): string {
    return line([inSigns[screen.inRule], outSigns[screen.outRule]]);
  }
  // Also those that go without saying.
  function allRules(screen: GameScreenState): string {
    return line([screen.inRule && (inSigns[screen.inRule] ?? Texts.openIn), screen.outRule && (outSigns[screen.outRule] ?? Texts.openOut), screen.bullRule && Texts.fill(Texts.bullOf, screen.bullRule)]);
  }
  // "Ton 80" for the film "Ton80".
  function award(name: string): string {
    return name.replace(/([a-z])([A-Z0-9])/g, "$1 $2").replace(/([A-Z])([A-Z])/g, "$1 $2");
  }
  function line(parts): string {
    return parts.filter(Boolean).join("  ·  ");
  }
}
