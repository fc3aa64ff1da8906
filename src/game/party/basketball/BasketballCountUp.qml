import Darts.Game

BasketballScreen {
}
