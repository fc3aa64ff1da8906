#pragma once
#include <QUrlQuery>
#include "account/identity/BrantmoorAPI.h"
#include "engine/Script.h"
#include "players/OutsideSession.h"

// The partner retailer's pages. The last of them is the game server's, and ends by going to an address that is a message.
class BrantmoorWebView : public Script, private OutsideSession {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(BrantmoorWebView);
  STATE(BrantmoorWebView, bool, isOffered);
  STATE(BrantmoorWebView, QString, retailerName);
  STATE(BrantmoorWebView, QUrl, url);                // empty while no page is open
  STATE(BrantmoorWebView, QString, html);            // the page itself, where the browser can't fetch it
  STATE(BrantmoorWebView, bool, isBackKeyForPages);  // on the sign-in's steps the back key leads to the page before
  STATE(BrantmoorWebView, bool, isSimulated);

public:
  Q_INVOKABLE void DoLogin();
  Q_INVOKABLE void DoRegister();
  Q_INVOKABLE void OnClose();  // a logout goes on without its page

  // What the view reports.
  Q_INVOKABLE bool OnNavigation(const QUrl& to, const QUrl& from);  // false: it must not go there
  Q_INVOKABLE void OnPageFinished(const QUrl& page);
  Q_INVOKABLE void OnPageError();

  void Agree();  // signs in, and tells the retailer

  // Nothing in the app calls this.
  Q_INVOKABLE void DoSendUserAgreement();

signals:
  void opened();

protected:
  void Wake() override;

private:
  bool TakesLogout() override;
  void Prepare();
  void DoLoad(const QString& address, const QString& message, const QString& page = {});
  Steps FetchUserRecord();
  void OnMessageReceived(const QUrlQuery& arguments);
  Steps CheckUserAgreement();
  void HandleLogin();

  BrantmoorAPI api;
  QString email;
  QString awaited;  // the one message that counts
  bool hasLoggedOut = false;
};
