import QtQuick
import Darts.Players

// What of this folder lives as long as the app.
Item {
  UserFile {}
  UserMGR {}
  UserPhotos {}
  StoreCatalogue {}
}
