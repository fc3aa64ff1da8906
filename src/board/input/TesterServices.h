#pragma once
#include "board/input/KeyMap.h"
#include "engine/Service.h"
#include "shell/SceneChanger.h"

// While one listens it gets every report of the board, ahead of any screen or game, and unfiltered.
struct ReportListener {
  virtual bool IsListening() const { return false; }

  // `stockCode` is the report as it came, in hex digits.
  virtual void OnHit(const KeyMap& /*map*/, const QString& /*stockCode*/) {}
  virtual void OnHitKey(const KeyMap* /*stuck*/, const QString& /*stockCode*/) {}  // none: the table has no such key
};

// The testers' panel. It takes none of the board's keys, since it sends them itself.
struct TesterPanel {
  virtual bool TakeEscape() { return false; }
  virtual void ShowLog(const QString& /*text*/) {}
  virtual void LeaveTool() { SceneChanger::ToMain(); }  // back to where the tool was opened
};
