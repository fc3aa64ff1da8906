import Darts.Ui

// All games together. A figure that he can't have yet has no row, and an award that he hasn't won yet is only its name:
// nothing stands there as 0. Of players on this phone nobody knows rating and checkout rate.
FigureList {
  id: tab
  property var awards: ({})
  readonly property var bests: [[Texts.gamesPlayed, "totalGameCount"], [Texts.gamesWon, "winGameCount"], [Texts.bestStreak, "bestWinningStreak"], [Texts.bestFinish, "bestFinish"], ["PPD", "PPD"], ["MPR", "MPR"], [Texts.rating, "rating"], [Texts.checkoutRate, "checkout"]]
  readonly property var won: [["Hat Trick", "hatTrick"], ["Ton 80", "ton80"], ["High Ton", "highTon"], ["Low Ton", "lowTon"], ["White Horse", "whiteHorse"], ["Three In A Bed", "threeInABed"], ["Three In The Black", "threeInTheBlack"]]
  objectName: "awards"
  rows: bests.map(figure).filter(row => row[1]).concat(won.map(figure))

  function figure(field: var): var {
    const text = awards[field[1]];
    return [field[0], Number(text) > 0 ? text : ""];
  }
}
