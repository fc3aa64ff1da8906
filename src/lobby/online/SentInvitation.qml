import Darts.Ui
import Darts.Net

// What an inviter sees until he has his answer.
InvitationBox {
  property string game
  property string rating
  objectName: "invitationSent"
  title: Texts.invitationSent
  text: Texts.Join(Texts.waitingForAnswer, name)
  line: (game + "\n" + (rating ? Texts.fill(Texts.ratingOf, rating) : "")).trim()
  answers: [Texts.cancel]
  names: ["cancel"]
  sounds: ["back"]
}
