import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Account

// The frame round the retailer's pages. The browser is loaded only while one is open.
Arena {
  id: page
  required property BrantmoorWebView pages
  readonly property var view: browser.item
  objectName: "retailerPage"
  title: pages.retailerName
  back: "×"
  onWentBack: pages.OnClose()
  Component.onCompleted: pages.isSimulated || browser.setSource("WebPage.qml", {
      "pages": pages
    })

  ScreenKeys {
    onBack: page.pages.isBackKeyForPages && page.view?.canGoBack ? page.view.goBack() : page.wentBack()
  }
  Loader {
    id: browser
    anchors.fill: parent
    anchors.bottomMargin: history.height + Theme.gap
  }
  ButtonRow {
    id: history
    anchors.bottom: parent.bottom
    width: parent.width
    height: Theme.touch
    large: true
    texts: ["←", "→", "↻"]
    names: ["pageBack", "pageForward", "pageReload"]
    disabled: [page.view?.canGoBack ? -1 : 0, page.view?.canGoForward ? -1 : 1]
    onTapped: index => page.view?.[["goBack", "goForward", "reload"][index]]()
  }
}
