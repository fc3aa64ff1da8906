import QtQuick
import Darts.Ui
import Darts.Account

// The frame round the retailer's pages. The browser is loaded only while one is open.
Arena {
  id: page
  required property BrantmoorWebView pages
  objectName: "retailerPage"
  visible: String(pages.url) !== ""
  title: pages.retailerName
  back: "×"
  onWentBack: pages.OnClose()
  onVisibleChanged: visible && !pages.isSimulated ? browser.setSource("WebPage.qml", {
      "pages": pages
    }) : browser.setSource("")

  BackKey {
    onPressed: page.wentBack()
  }
  Loader {
    id: browser
    anchors.fill: parent
  }
}
