import QtQuick
import QtWebEngine
import Darts.Account

// The browser. It keeps nothing on the disk, and what its pages print stays out of the log. Whoever opens the pages next is
// nobody to them: their cookies go with this view.
WebEngineView {
  id: view
  required property BrantmoorWebView pages
  readonly property url wanted: pages.url
  function open() {
    if (pages.html)
      loadHtml(pages.html, wanted);
    else
      url = wanted;
  }
  profile: WebEngineProfile {
  }
  onWantedChanged: open()
  Component.onCompleted: {
    settings.unknownUrlSchemePolicy = WebEngineSettings.AllowAllUnknownUrlSchemes;
    open();
    forceActiveFocus();
  }
  onJavaScriptConsoleMessage: () => {}
  onNavigationRequested: request => {
    if (!pages.OnNavigation(request.url, request.isMainFrame ? view.url : ""))
      request.reject();
  }
  onLoadingChanged: info => {
    if (info.status === WebEngineView.LoadSucceededStatus)
      pages.OnPageFinished(info.url);
    else if (info.status === WebEngineView.LoadFailedStatus && String(info.url).startsWith("http"))
      pages.OnPageError();
  }
}
