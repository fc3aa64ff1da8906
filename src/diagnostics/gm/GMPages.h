#pragma once
#include "diagnostics/tools/Tool.h"
#include "engine/media/Pictures.h"

// The GM panel's pages that are tables.

// The key time filter: its tests and its time-outs.
class GMKeysPage : public Tool {
  Q_OBJECT
  QML_ELEMENT

private:
  void ListControls() override;
  void TimeOut(const QString& field, const QString& operation, const QString& label, const int& milliseconds,
               std::function<void(const QString&)> set);
};

// What can be sent to a packet board, and what it answers.
class GMBoardPage : public Tool {
  Q_OBJECT
  QML_ELEMENT

private:
  void ListControls() override;
  void ListSends();
  void ListQueries();
  void ListGameBox();
  void ListPosition();
  void NumberButton(const QString& field, const QString& operation, const QString& label, int fallback,
                    std::function<void(int)> send);
  Steps SendTask();

  int count2 = 0;
  QPropertyNotifier position;
};

// Edition, frame rate, switches, and the ways to the other developer screens.
class GMAppPage : public Tool {
  Q_OBJECT
  QML_ELEMENT

private:
  void ListControls() override;
  void ListFrameRate();
  void Start() override;
  void CountFrame();
  void DoDelAccount();

  int iLockFPS = 30;
  double deltaTime = 0;
  double lastFrame = 0;
  double preUnScalTime = 0;
};

// Games that can stand in for others of their type.
class GMScenesPage : public Tool {
  Q_OBJECT
  QML_ELEMENT

private:
  void ListControls() override;
};

// The servers, requests to the game server, and made-up replies of it.
class GMNetPage : public Tool {
  Q_OBJECT
  QML_ELEMENT
  STATE(GMNetPage, QUrl, testImg);

private:
  void ListControls() override;
  void ListServers();
  void ListRequests();
  void ListReplies();
  void ShowTestPhoto(const QByteArray& jpeg);

  HeldPicture photo;
};
