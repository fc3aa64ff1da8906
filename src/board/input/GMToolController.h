#pragma once
#include "board/input/KeyMap.h"
#include "board/input/KeyTimeFilter.h"
#include "engine/Script.h"

class MessageRequest;

// The hit router: decides what becomes of each key of the board and the key-pad. Darts go to the DartTaker.
class GMToolController : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GMToolController);

public:
  using Action = std::function<void()>;

  struct ScreenActions {
    Ref<Script> screen;
    Action back;
    Action ok;
    // Of a game's screen.
    std::function<bool()> isCovered;     // back and OK are the screen's, as outside a game
    std::function<bool()> isEntryOff;    // only back reaches the game
    std::function<bool()> isRobotsTurn;  // no dart of the board does
    double okFrom = 0;                   // until then OK was meant for the screen before
  };

  // What back and OK do outside a game, and Escape at any time. The newest screen that is still shown counts.
  static void RegUIEvent(Script* screen, Action back, Action ok = {});
  static void RegScreen(ScreenActions actions);
  // Of a ranking, which comes by itself: who then presses OK to end his turn must not lose it.
  static void RegRanking(Script* screen, Action back, Action ok);
  static bool IsOKResting();

  void OnRecvBleData(const QByteArray& notification);                    // of a board that sends key codes as they stand
  void OnRecvReport(const KeyMap& key, const QByteArray& notification);  // of one whose report had to be decoded
  void OnRecvHeronkeyData(const QString& letters);
  void OnRecvKey(const QString& keyCode);

  // As if the board had sent it: "1" to "20" or "25" in the ring _IArea, "miss" or "0", "back", "ok" or "pass".
  Q_INVOKABLE void Do_Hit(const QString& value);
  Q_INVOKABLE void RunBackAction();
  Q_INVOKABLE void OnEscape();

  // Milliseconds, which are stored. What is no number changes nothing.
  void Do_TimeOut_Key_Key(const QString& timeout);
  void Do_TimeOut_Miss_OK(const QString& timeout);
  void Do_TimeOut_Key_Miss(const QString& timeout);
  const KeyTimeFilter& Filter() const { return filter; }

  static void ShowLog(const QString& text);  // into the app's log, and the GM panel's own

  // Called at the start of every turn, so that a late miss never counts for the next player.
  void DropHeldMiss();

  IArea _IArea = IArea::IN;
  bool isDock = false;  // Do_Hit reports its key as stuck

signals:
  void DartTaken();  // by the game

private:
  void Wake() override;
  const ScreenActions* NewestScreen() const;
  bool ScreenSays(std::function<bool()> ScreenActions::*what) const;
  void RouteInGame(const KeyMap& key, const QString& keyCode);
  void RunScreenAction(Action ScreenActions::*which);
  void RunOKAction();
  bool CheckUIBackAndOK(const KeyMap& key);
  bool CheckTimeCanDoHit(bool isMissKey);
  void PlayHeldMiss();
  void ShowStockWindow(const QString& stockCode);

  KeyTimeFilter filter;
  std::vector<ScreenActions> screens;
  std::shared_ptr<MessageRequest> stuckBox;
};
