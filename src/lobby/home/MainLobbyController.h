#pragma once
#include "engine/Script.h"
#include "lobby/home/LobbyGuard.h"

// The home screen: clears away the last game, and leads to the next one.
class MainLobbyController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(LobbyGuard*, guard) = nullptr;
  Q_PROPERTY(bool isBasketball READ IsBasketball CONSTANT)
  STATE(MainLobbyController, bool, showsCodes);

public:
  static bool IsBasketball();  // that edition has no play by hand
  Q_INVOKABLE void Play();     // with the board, or with the unit that the app runs on
  Q_INVOKABLE void PlayByHand();
  Q_INVOKABLE void DoOnLine();
  Q_INVOKABLE void OpenCodes();
  Q_INVOKABLE void OpenSettings();

protected:
  void Wake() override;
  void Start() override;

private:
  static void DoZizOrav();
  static void DoZizOravHeron();
  static void DoScoreBoard();
  void DoBack();
};
