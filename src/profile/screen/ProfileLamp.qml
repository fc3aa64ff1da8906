import QtQuick
import Darts.Ui
import Darts.Profile

// The chosen game in the history, his place in the rankings, his win rate beside his awards, and else his rating. Who has none
// yet, as the local players without a match, shows his PPD.
Lamp {
  id: lamp
  required property ProfileState shown
  property int day
  property string valueName
  readonly property var game: shown.tab === ProfileState.DetailTab ? shown.days[day] : undefined
  readonly property var rank: shown.tab === ProfileState.RankingTab ? shown.ranks[shown.ownRank] : undefined
  readonly property var card: shown.card
  readonly property var awards: shown.awards
  readonly property real winRate: shown.tab === ProfileState.AwardTab ? parseFloat(awards.winRate) || 0 : 0
  readonly property var standing: winRate > 0 ? [Math.max(1, Math.round(winRate)) + "%", Texts.winRate] : Number(card.rating) > 0 ? [card.rating, Texts.rating] : [card.barePpd, "PPD"]
  signal editAsked
  signal gameAsked
  objectName: game ? "seeGame" : action ? "edit" : "card"
  action: game ? (shown.RankDataOf(day) ? Texts.seeGame : "") : shown.canEdit ? Texts.editProfile : ""
  onTapped: game ? gameAsked() : editAsked()

  LampText {
    objectName: "lampText"
    action: lamp.action !== ""
    above: lamp.game?.[0] ?? lamp.card.nickName ?? ""
    figure: lamp.game?.[1] ?? lamp.rank?.[0] ?? lamp.standing[0] ?? ""
    below: lamp.game ? lamp.valueName : lamp.rank ? Texts.ownPlace : lamp.standing[1]
  }
}
