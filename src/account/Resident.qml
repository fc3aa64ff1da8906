pragma ComponentBehavior: Bound
import QtQuick
import Darts.Account

// What of this folder lives as long as the app.
Item {
  LoginController {
  }
  ThirdPartyLoginQueue {
  }
  DeleteAccountController {
  }
  SavedPlayerLogin {
  }
  WeChatSettings {
  }
  BrantmoorWebView {
    id: retailer
  }
  Repeater {
    model: String(retailer.url) ? 1 : 0

    RetailerPage {
      anchors.fill: parent
      pages: retailer
    }
  }
}
