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
  RetailerPage {
    anchors.fill: parent
    pages: retailer
  }
}
