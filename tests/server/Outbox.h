#pragma once
#include <QHash>
#include <QRegularExpression>
#include <functional>

namespace Rig {

struct Letter {
  QString to;  // an e-mail address or a mobile number
  QString text;
};

// The mails and SMS that a real server would send.
struct Outbox {
  void Send(const Letter& letter) {
    static const QRegularExpression code(R"((?<!\d)\d{6}(?!\d))");
    for (const auto& match : code.globalMatch(letter.text)) lastCode = match.captured();
    if (onSent)
      onSent(letter);
    else
      letters << letter;
  }

  QList<Letter> letters;
  std::function<void(const Letter&)> onSent;  // takes them instead
  QString lastCode;
  QHash<qint64, QString> offeredPasswords;  // each replaces the old one when it is first used
};

}  // namespace Rig
